namespace Zestova.Game.Daily;

/// <summary>The daily tasks. The game asks <see cref="DailyTasks"/> and <see cref="Deeds"/>.</summary>
public static class TaskNames
{
    extension(GameSetting)
    {
        /// <summary>Today's tasks as they are now.</summary>
        public static List<DailyTaskObj> LstDailyObj => DailyTasks.List();

        /// <summary>Counts something the player did towards a daily task, whether it is one of today's or not.</summary>
        public static void AddScoreDailyTask(int idTask, int number) => Deeds.AddScore(idTask, number);

        /// <summary>What was counted for a daily task today.</summary>
        public static int GetScoreDailyTask(int idTask) => Deeds.GetScore(idTask);

        /// <summary>Loads the tasks that <see cref="LstDailyObj"/> lists, where that hasn't happened yet.</summary>
        public static void OnSetdataDailyTask() => DailyTasks.Load();

        /// <summary>Call it after each new kind of booster in a shift: so many different ones are a daily task.</summary>
        public static void CheckNumUseBoost() => DailyTasks.CheckBoosterVariety();
    }
}
