namespace Zestova.Game.Shift;

/// <summary>Where a customer is heading.</summary>
public enum Target { GOTOBAR, PAYMENT, DONTSERVE, COMPLETE, START }

/// <summary>Where a customer is. The game asks <see cref="CustomerObject.Phase"/>.</summary>
public static class CustomerObjectNames
{
    extension(CustomerObject customer)
    {
        public Target MoveTarget => customer.Phase switch
        {
            CustomerPhase.Outside => Target.START,
            CustomerPhase.Leaving => Target.DONTSERVE,
            _ => Target.GOTOBAR,
        };

        /// <summary>The places in the bubble whose dishes have come.</summary>
        public List<int> lstOrder => [.. customer.LstIDFoodTemp.Index().Where(static place => place.Item < 0).Select(static place => place.Index)];

        public bool isActive => customer.Phase != CustomerPhase.Away;

        public bool isOrder => customer.Phase is CustomerPhase.Waiting or CustomerPhase.Content;

        public bool DoneSever => customer.isServe;

        public bool isServe => customer.Phase >= CustomerPhase.Content && customer.ProductID.Count == 0;

        public bool isPayment => customer.Phase >= CustomerPhase.Paying && customer.ProductID.Count == 0;

        public bool isLeave => customer.Phase == CustomerPhase.Leaving;
    }
}
