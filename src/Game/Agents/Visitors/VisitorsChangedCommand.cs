using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Tells the server that the park draws another number of visitors.</summary>
public sealed class VisitorsChangedCommand(int oldValue, int newValue) : AbstractCommand, IUnasked
{
    public override string CommandName => "visitorsChanged";

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) =>
        (data["old_value"], data["new_value"]) = (oldValue, newValue);
}
