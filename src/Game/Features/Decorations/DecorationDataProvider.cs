using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Decorations;

/// <summary>Ties a decoration to what the server stores of it.</summary>
public class DecorationDataProvider
    : ParkObjectDataProvider<VODecorationTemplate, VODecoration>,
        IPopularityGranter, IEntityClickedModule, IContextMenuProvider, IContextMenuButtonProvider
{
    private static int instanceCount;

    public DecorationDataProvider(GameEntity owner, VODecorationTemplate template, VODecoration data)
        : base(owner, template, data, GameEntityTypeZaz.DECORATIONS) => Interlocked.Increment(ref instanceCount);

    ~DecorationDataProvider() => Interlocked.Decrement(ref instanceCount);

    /// <summary>How many are in memory. It tells developers whether parks that were left are really gone.</summary>
    public static int InstanceCount => instanceCount;

    public virtual int Popularity => Template.Popularity;
    public DecorationType DecorationType => Template.Type;
    public bool IsPlant => DecorationType == DecorationType.PLANT;

    /// <summary>It can be watered: no whole second is left of its water.</summary>
    public bool Thirsty => Data.WaterTime?.GetRemainingSeconds() is 0;

    public virtual bool AvoidContextMenuWhenHandled => false;
    public virtual Type ContextMenu => typeof(DecorationContextMenu);

    public override string CreateAction => "createDecoration";
    protected override string UpdateAction => "updateDecoration";
    protected override string DefaultRemovalAction => "removeDecoration";

    public virtual bool EntityClicked(bool ownPark) => ownPark;

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton)) yield break;
        yield return new()
        {
            Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = Loca.Get("collect_decoration"), ClickDelegate = OnRemoveDecoration,
        };
        yield return SellButton;
    }

    public override void Sell() => AskBeforeItLeaves(base.Sell);

    /// <summary>What it has dropped is the player's, whatever becomes of it.</summary>
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (IsMine && !duplicateRemoval) Owner.GetModule<EventDecoModule>()?.CollectDrop();
        base.CommitEntityRemoval(duplicateRemoval);
    }

    public void OnRemoveDecoration(ContextMenuButton button) => AskBeforeItLeaves(() => CommitEntityRemoval(false));

    /// <summary>Its time until the next thirst begins, from the very second that the command tells the server.</summary>
    internal void Water() => Data.WaterTime = new(EpochTime.NOW().ToLong() + Template.WaterDuration);

    /// <summary>Only for what belongs to one of the player's events, as that would give no more currency.</summary>
    protected void AskBeforeItLeaves(Action leave)
    {
        if (Template.EventInfo is not { } info || ServiceLocator.GetService<IEventManager>().GetUserEvent(info.EventId) is null) leave();
        else
            ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessageYesNo(
                this, Loca.Get("popup_confirm_event_deco_removal_content"), Loca.Get("popup_confirm_event_deco_removal_title"),
                Icons.ATTENTION, _ => leave()));
    }
}
