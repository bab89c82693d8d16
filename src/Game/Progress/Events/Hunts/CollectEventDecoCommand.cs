/*
 * Empties a decoration in three steps: it sets when the next drop comes, credits the currency, and
 * sends a picture flying to the event's button. The effect is for show alone; the balance has
 * changed before it starts.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>The player takes what a decoration has dropped. It flies to the button of its event.</summary>
public sealed class CollectEventDecoCommand(DecorationDataProvider decoration) : AbstractCommand
{
    public override string CommandName => "collectEventDeco";

    protected override void ExecuteCommand()
    {
        var drop = decoration.Template.EventInfo!;
        // At 1000 with a wait of 600, the next drop is due at 1600. Without a wait the time
        // becomes null, the state in which ChargeEventDecoRequest can sell a new drop.
        decoration.Data.EventCurrencyDropTime = EventDrops.NextWait(drop.EventId, drop.DropDuration, ModifierProvider.Current) is { } wait
            ? new(EpochTime.NOW().ToLong() + wait) : null;
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Event] = drop.DropAmount });

        // Null if the player has no such event or it collects no currency. The amount is credited
        // all the same; only the icon's name is missing.
        var hunt = ServiceLocator.GetService<IEventManager>().GetUserEvent(drop.EventId)?.Template as ICurrencyCollectionEvent;
        var from = WorldGUIUtils.World2UIPosition(decoration.Owner.Spatial.CenterCell.CenterWorldPos() + Vector3.UnitY, "UI_Ingame");
        // Without a CurrencyEventButton the target is the zero vector, the middle of the canvas.
        Bus.Publish(new EffectMessage(this, new CollectEffect(
            IconUtils.GetIcon(hunt?.CurrencyIcon), from, CurrencyEventButton.EVENT_DROP_LOCATION, (int)drop.DropAmount, playDrop: true,
            "DroppedResourceEffect")));
    }

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("instance_id", decoration.Id);
}
