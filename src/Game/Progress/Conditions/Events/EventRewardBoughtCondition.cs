/*
 * Takes the amount already bought from the records of the event shop, and adds to it with each
 * ShopItemBoughtMessage for the same reward. Icon and text come from the shop item behind
 * RewardId.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;

namespace Halvorn.Fennic.Progress.Conditions.Events;

/// <summary>Counts how many of one reward the player has bought in the shop of an event.</summary>
public class EventRewardBoughtCondition : VOTaskCondition
{
    [TypeConverter(typeof(EventRewardConverter))]
    public string RewardId { get; set; } = "";

    private static IEventManager Events => ServiceLocator.GetService<IEventManager>();

    /// <summary>
    /// The item is kept once it is found. A null result is not kept, so the lookup is tried again
    /// at the next access.
    /// </summary>
    private IShopItem? Reward => field ??= ServiceLocator.GetService<IShopManager>().GetItem(RewardId);

    public override Sprite? GetIcon() => Reward?.Icon;

    public override string GetTaskText() => Say("task_event_reward_bought_text", "reward", Reward?.Translation ?? "?");

    public override void OnClick()
    {
        // Takes the first current event whose template is an ICurrencyCollectionEvent; if there is
        // none, the click does nothing.
        var found = Events.CurrentEvents.Select(static running => running.Template).OfType<ICurrencyCollectionEvent>().FirstOrDefault();
        if (found is not null) Events.GetEventWizard(found).OpenEventPopup();
    }

    protected override void Init() => ListenTo<ShopItemBoughtMessage>(message =>
    {
        // A purchase of 3 pieces moves progress by 3, not by 1.
        if (message.Item.Id.Value == RewardId) AddProgress(message.Amount);
    });

    protected override long CalcProgress() => Events.EventShop.Find(bought => bought.RewardId == RewardId)?.BuyAmount ?? 0;
}
