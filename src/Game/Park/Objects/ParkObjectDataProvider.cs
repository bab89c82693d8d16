using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop.Selling;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Ties an entity to what the server stores of it, and tells the server what the player does with it.</summary>
public abstract class ParkObjectDataProvider(GameEntity owner, VOParkObjectTemplate template, VOParkObject data, GameEntityType type)
    : IGameEntityModule, ITemplateNameProviderModule, IGameEntityDataProvider
{
    private string? removalAction;

    public GameEntity Owner { get; set; } = owner;
    public VOParkObjectTemplate Template => template;
    public VOParkObject Data => data;
    public string Id => data.Id.ToString();
    public string TemplateName => template.Id.ToString();
    public string GameObjectType => TemplateName;
    public GameEntityType GameEntityType => type;

    /// <summary>The command that places one of this kind; none for what nobody can place.</summary>
    public virtual string CreateAction => "";

    /// <summary>The command that takes it out of the park.</summary>
    public string RemovalAction => removalAction ?? DefaultRemovalAction;

    protected virtual string UpdateAction => "";
    protected abstract string DefaultRemovalAction { get; }

    /// <summary>It stands in the player's own park.</summary>
    protected bool IsMine => Owner?.EntityManager == ServiceLocator.GetService<IInstanceManager>().Own.EntityManager;

    /// <summary>Heard when it is placed.</summary>
    protected virtual string DefaultSound => "ball_kick";

    /// <summary>For the menus of the kinds that can be sold.</summary>
    protected ContextMenuButtonConfig SellButton => new()
    {
        Icon = Icons.ICON_SELL_FROM_PARK, ToolTip = Loca.Get("button_sell"), Priority = (float)ContextMenuButtonPriority.Lowest,
        ClickDelegate = _ => Sell(),
    };

    public virtual void CommitEntityCreation()
    {
        UpdatePosition();
        CreateEntityCommand().Execute();
    }

    /// <summary>Whatever becomes of it in somebody else's park, nobody has to know.</summary>
    public virtual void CommitUpdate()
    {
        if (!IsMine) return;
        UpdatePosition();
        CreateUpdateCommand().Execute();
    }

    /// <summary>Nothing can be taken away from somebody else's park.</summary>
    public virtual void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (!IsMine) return;
        RemoveEntityCommand(duplicateRemoval).Execute();
        if (duplicateRemoval)
            ServiceLocator.GetService<IMessageBus>().Show(new ShowTextMessage(
                this, Loca.Get("duplicate_object_notification_text"), Loca.Get("page/admin/table_view_message"), ""));
    }

    /// <summary>Shows the player what he would get for it, and lets him decide.</summary>
    public virtual void Sell() => ServiceLocator.GetService<IMessageBus>().Show(
        new ShowPopupMessage(this, typeof(SellItemFromParkNotification), null, new SellItemFromParkNotificationData(this)));

    /// <summary>The server has stored it twice, and this one goes.</summary>
    public virtual void RemoveDuplicate() => CommitEntityRemoval(duplicateRemoval: true);

    /// <summary>This one is to leave the park by another command than others of its kind.</summary>
    public void SetRemovalAction(string name) => removalAction = name;

    /// <summary>Where the entity stands is from now on where it is stored.</summary>
    public void UpdatePosition()
    {
        if (Owner?.Spatial is not { } spatial) return;
        (data.cell_x, data.cell_y, data.Rotation) = (spatial.Cell.X, spatial.Cell.Y, spatial.Rotation);
    }

    /// <summary>What it is to remember in the warehouse.</summary>
    public virtual IUserProductInfo? GetUserProductInfo() => null;

    public void PlaySound() => PlaySound(DefaultSound);

    public void PlaySound(string name) => Owner?.GetModule<SoundModule>()?.PlaySound(name);

    protected virtual CreateEntityCommand CreateEntityCommand() => new(this);

    protected virtual UpdateEntityCommand CreateUpdateCommand() => new(UpdateAction, this);

    protected virtual RemoveEntityCommand RemoveEntityCommand(bool duplicateRemoval) => new(RemovalAction, this, duplicateRemoval);

    /// <summary>In the Animal Hospital, some commands have names of their own.</summary>
    protected static string ForPark(string action) => BaseParkManager.InRehab ? $"{action}Rehab" : action;
}
