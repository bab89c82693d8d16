using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Rules.TicketOffice;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>What each visitor has spent.</summary>
public sealed class UpdateParkShopsSubModule : BaseUpdateParkSubModule
{
    /// <summary>Coins at the entrance.</summary>
    public float TicketOfficeIncrease { get; private set; }

    /// <summary>The seconds in which he has come to want something from the stores.</summary>
    public float BaseShopIncrease { get; private set; }

    public override void Update(int absentSeconds) =>
        (TicketOfficeIncrease, BaseShopIncrease) = (Const.Get(Admission.Rate) * absentSeconds, absentSeconds);
}
