using Halvorn.Fennic.Agents.Visitors;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>The park was as full as it can be.</summary>
public sealed class UpdateParkVisitorsSubModule(IVisitorManager visitors) : BaseUpdateParkSubModule
{
    public int CurrentVisitors { get; private set; }

    public override void Update(int absentSeconds) => CurrentVisitors = absentSeconds > 0 ? visitors.CalcMaxVisitors() : 0;
}
