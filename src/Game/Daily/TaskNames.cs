using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Daily;

/// <summary>The daily tasks by the names that others know them by.</summary>
public static class TaskNames
{
    extension(GameSetting)
    {
        /// <summary>Counts something the player did towards a daily task, whether it is one of today's or not.</summary>
        public static void AddScoreDailyTask(int idTask, int number) => DailyTasks.AddScore(idTask, number);

        /// <summary>What was counted for a daily task today.</summary>
        public static int GetScoreDailyTask(int idTask) => DailyTasks.GetScore(idTask);

        /// <summary>Lists today's tasks anew in <see cref="LstDailyObj"/>.</summary>
        public static void OnSetdataDailyTask() => DailyTasks.List();

        /// <summary>Call it after each new kind of booster in a shift: so many different ones are a daily task.</summary>
        public static void CheckNumUseBoost() => DailyTasks.CheckBoosterVariety();
    }
}
