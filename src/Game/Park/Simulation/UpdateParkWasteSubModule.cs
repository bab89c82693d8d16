using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Rules.Simulation;
using Halvorn.Fennic.Rules.Waste;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>What the visitors have dropped, in hundredths of a piece.</summary>
public sealed class UpdateParkWasteSubModule(Func<int> currentVisitors) : BaseUpdateParkSubModule
{
    /// <summary>All of it, after an absence.</summary>
    public int CalculatedWaste { get; private set; }

    /// <summary>For each visitor, after a minute with the player there.</summary>
    public float WasteIncrease { get; private set; }

    public override void Update(int absentSeconds)
    {
        var rate = absentSeconds > 0 ? Const.Get(Litter.Rate) : 0;
        CalculatedWaste = Litter.Dropped(rate, absentSeconds, currentVisitors());
        WasteIncrease = Absence.WasAway(absentSeconds) ? 0 : rate;
    }
}
