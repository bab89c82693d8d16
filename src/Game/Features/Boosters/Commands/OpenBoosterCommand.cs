/*
 * Sends the id of an owned pack to the server and marks it as opening. The answer brings a second
 * object for the same pack, which ActionDone hands to the manager and the game window.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Features.Boosters.CardGame;

namespace Halvorn.Fennic.Features.Boosters.Commands;

/// <summary>Asks the server what lies in a pack, and lays the cards on the table.</summary>
public sealed class OpenBoosterCommand : AbstractCommand
{
    private readonly VOBooster booster;
    private readonly IBoosterManager boosters;

    public OpenBoosterCommand(VOBooster booster, IBoosterManager boosters)
    {
        (this.booster, this.boosters) = (booster, boosters);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "openBooster";

    public override void ActionDone(ExecutionBatchResult result)
    {
        var opened = result.Data!.Read<VOBooster>()!;
        (opened.Opened, opened.isOpening) = (true, false);
        boosters.CurrentBoosterToUnpack = opened;
        boosters.OpenBooster($"{opened.TemplateId}", opened.Items);
        BoosterGameWindow.Show(this, opened);
        boosters.UpdateBooster(opened);
        // Set on the pack that was passed in, not on the one from the answer. Listeners of the
        // message get that older object, so the flag has to be there before it is published.
        booster.ServerResponded = true;
        Bus.Publish(new OpenBoosterValidatedMessage(this, booster));
        Bus.Publish(new BoosterAmountChangedMessage(this));
    }

    protected override void ExecuteCommand() => booster.isOpening = true;

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("booster_instance_id", booster.Id);
}
