using static Zestova.Game.Data.GameSetting;

namespace Zestova.Game.Shift;

/// <summary>The guests of the running shift, all at once.</summary>
public static class GuestsNow
{
    private static List<CustomerObject> lstCustomerCreate = [];

    extension(GameSetting)
    {
        /// <summary>The customers in the restaurant, in the order in which they came.</summary>
        public static List<CustomerObject> LstCustomerCreate { get => lstCustomerCreate; set => lstCustomerCreate = value; }

        /// <summary>The pause screen is open.</summary>
        public static bool isPauseGame => PauseGameControll.Instance is not null;

        /// <summary>The shift stands still: nobody moves, and neither its tune nor a pan is heard. For whatever it waits for, also for its own end.</summary>
        public static void OnPauseGame()
        {
            if (isOnPause) return;
            isOnPause = true;
            StopAllAudio();
            foreach (var customer in GameSetting.LstCustomerCreate) customer.OnPauseAnimation();
        }

        /// <summary>It goes on, and is heard again.</summary>
        public static void UnPauseGame()
        {
            if (!isOnPause) return;
            isOnPause = false;
            PlayAllAudio();
            foreach (var customer in GameSetting.LstCustomerCreate) customer.UnPauseAnimation();
        }

        /// <summary>Nobody is here any more: whoever is on the way out goes on by himself, everybody else is gone at once.</summary>
        public static void DestroyAllCus()
        {
            foreach (var customer in GameSetting.LstCustomerCreate)
            {
                if (customer.Phase == CustomerPhase.Leaving) customer.UnPauseAnimation();
                else customer.Node.IsActive = false;
            }
            GameSetting.LstCustomerCreate.Clear();
        }
    }
}
