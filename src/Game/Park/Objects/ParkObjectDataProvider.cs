using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Ties an entity to what the server stores of it, and tells the server what the player does with it.</summary>
public abstract class ParkObjectDataProvider(GameEntity owner, VOParkObjectTemplate template, VOParkObject data, GameEntityType type)
    : IGameEntityModule, ITemplateNameProviderModule, IGameEntityDataProvider
{
    public GameEntity Owner { get; set; } = owner;
    public VOParkObjectTemplate Template => template;
    public VOParkObject Data => data;
    public string Id => data.Id.ToString();
    public string TemplateName => template.Id.ToString();
    public GameEntityType GameEntityType => type;

    /// <summary>The command that places one of this kind; none for what nobody can place.</summary>
    public virtual string CreateAction => "";

    protected virtual string UpdateAction => "";
    protected abstract string RemovalAction { get; }

    /// <summary>It stands in the player's own park.</summary>
    private bool IsMine => Owner?.EntityManager == ServiceLocator.GetService<IInstanceManager>().Own.EntityManager;

    /// <summary>Heard when it is placed.</summary>
    protected virtual string DefaultSound => "ball_kick";

    public void CommitEntityCreation()
    {
        UpdatePosition();
        new CreateEntityCommand(this).Execute();
    }

    /// <summary>Whatever becomes of it in somebody else's park, nobody has to know.</summary>
    public virtual void CommitUpdate()
    {
        if (!IsMine) return;
        UpdatePosition();
        new UpdateEntityCommand(UpdateAction, this).Execute();
    }

    /// <summary>Nothing can be taken away from somebody else's park.</summary>
    public virtual void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (!IsMine) return;
        new RemoveEntityCommand(RemovalAction, this, duplicateRemoval).Execute();
        if (duplicateRemoval)
            ServiceLocator.GetService<IMessageBus>().Publish<ShowPopupMessage>(new ShowTextMessage(
                this, Loca.Get("duplicate_object_notification_text"), Loca.Get("page/admin/table_view_message"), ""));
    }

    /// <summary>Where the entity stands is from now on where it is stored.</summary>
    public void UpdatePosition()
    {
        if (Owner?.Spatial is not { } spatial) return;
        (data.cell_x, data.cell_y, data.Rotation) = (spatial.Cell.X, spatial.Cell.Y, spatial.Rotation);
    }

    /// <summary>What it is to remember in the warehouse.</summary>
    public virtual IUserProductInfo? GetUserProductInfo() => null;

    public void PlaySound() => Owner?.GetModule<SoundModule>()?.PlaySound(DefaultSound);

    /// <summary>In the Animal Hospital, some commands have names of their own.</summary>
    protected static string ForPark(string action) => BaseParkManager.CurrentParkType == ParkType.Rehab ? $"{action}Rehab" : action;
}
