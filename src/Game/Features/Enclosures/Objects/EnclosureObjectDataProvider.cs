using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Needs;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Ties an object in an enclosure to what the server stores of it.</summary>
public class EnclosureObjectDataProvider(GameEntity owner, VOEnclosureObjectTemplate template, VOEnclosureObject data)
    : ParkObjectDataProvider<VOEnclosureObjectTemplate, VOEnclosureObject>(owner, template, data, GameEntityTypeZaz.ENCLOSURE_OBJECTS),
        IEnclosureObjectModule, IContextMenuButtonProvider, ISkinVariantNameProvider, IWaterLevelTransformListener
{
    /// <summary>Raised whenever its enclosure is set, also to the same one.</summary>
    public event Action? OnEnclosureEntityChanged;

    public virtual GameEntity? EnclosureEntity
    {
        get;
        set
        {
            field = value;
            OnEnclosureEntityChanged?.Invoke();
        }
    }

    /// <summary>What else is in its enclosure; none while it is in none.</summary>
    public EnclosureContainerModule? Container => EnclosureEntity?.GetModule<EnclosureContainerModule>();

    /// <summary>The type of enclosure that it is made for, as the rules call it.</summary>
    public string EnclosureTypeKey => Template.AllowedEnclosureType.GetKey();

    public bool IsForPatients => Template.AllowedEnclosureType == EnclosureType.Rehab;
    public virtual bool NeedsWaterLevelTransform => Template.AllowedEnclosureType == EnclosureType.Water;

    /// <summary>It is the shelter of a pair that is breeding, and has to stay with them.</summary>
    public bool IsNeededForBreeding =>
        Template.Type == EnclosureObjectType.Lair && Owner.GetModule<EnclosureObjectPlacableModule>()?.IsBreeding == true;

    /// <summary>It is a shelter, and in the warehouse the work on it would be lost.</summary>
    public bool IsBeingUpgraded => Owner.GetModule<UpgradeModule>()?.IsUpgrading() == true;

    public override string ResourcePackName => "enclosureObjectVariants";
    public override string CreateAction { get; } = ForPark("createEnclosureObject");
    protected override string UpdateAction { get; } = ForPark("updateEnclosureObject");
    protected override string DefaultRemovalAction { get; } = ForPark("removeEnclosureObject");

    private static IMessageBus Bus => ServiceLocator.GetService<IMessageBus>();

    /// <summary>How often a toy or a bath can be used when it is fresh.</summary>
    public int GetChargeGain() => new Charging(Const.Number).Gain(IsForPatients);

    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton)) yield break;

        var sell = SellButton;
        sell.Enabled = !IsNeededForBreeding;
        if (!sell.Enabled) sell.ToolTip = Loca.Get("remove_disabled_breeding_active");
        yield return new()
        {
            Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = sell.Enabled ? Loca.Get("remove") : sell.ToolTip,
            Enabled = sell.Enabled, Priority = sell.Priority, ClickDelegate = _ => AskAndRemove(),
        };
        yield return sell;
    }

    /// <summary>A shelter remembers its stages. One that is being built begins anew when it is placed again.</summary>
    public override IUserProductInfo? GetUserProductInfo() => Data is { Upgrades: null } or { Upgrades.Count: 0, UpgradeStage: < 1 }
        ? null
        : new EnclosureObjectUserProductInfo
        {
            UpgradeStage = Data.UpgradeStage,
            Upgrades = Data.Upgrades.ConvertAll(static stage => stage.Finished ? stage : stage with { CompletionTime = null }),
        };

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateEnclosureObjectCommand(UpdateAction, this);

    /// <summary>The experience that lies under its pin stays with the player.</summary>
    protected override RemoveEntityCommand RemoveEntityCommand(bool duplicateRemoval)
    {
        if (!duplicateRemoval) Owner.GetModule<EnclosureObjectChargeModule>()?.Collect();
        Container?.UnregisterContainedEntity(Owner);
        return base.RemoveEntityCommand(duplicateRemoval);
    }

    private void AskAndRemove()
    {
        if (Data.Charges > 0 && Template.Type != EnclosureObjectType.Lair)
            Bus.Show(new ShowTextMessage(
                this, Loca.Get("remove_enclosure_object_content"), Loca.Get("remove_enclosure_object_title"), "",
                [new(Loca.Get("alert_button_yes"), _ => Remove())]));
        else if (IsBeingUpgraded)
            Bus.Show(new ShowTextMessageYesNo(
                this, Loca.Get("remove_entity_under_construction_content"), Loca.Get("remove_entity_under_construction_title"), "",
                _ => Remove()));
        else Remove();
    }

    private void Remove()
    {
        Bus.Publish(new HideContextMenuMessage(this));
        CommitEntityRemoval(duplicateRemoval: false);
    }
}
