/*
 * Finishes the site at once, plays the site sound and sends the id of the instance; the name
 * becomes "finishBuilding" or "finishEnclosure", depending on the module's base name.
 */
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>The player opens something whose building time is over.</summary>
public sealed class FinishConstructionCommand(EntityConstructionModule site) : AbstractCommand, IUnasked
{
    public override string CommandName => $"finish{site.CommandBaseName}";

    protected override void ExecuteCommand()
    {
        site.Finish();
        EntityConstructionModule.PlaySound();
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", site.Thing.Data.Id);
}
