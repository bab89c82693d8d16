/*
 * Describes one enclosure in a panel that redraws itself whenever Entity is assigned. Refresh
 * hides the panel when there is no entity or the entity has no enclosure module; otherwise it sets
 * the warning border and passes the contents to ShowAnimals for name, count and level, and to
 * ShowEquipment for the icons and the lair text. A lair upgrade that runs on time is shown by a
 * countdown routine, which lives until it ends or until the next Refresh stops it.
 */
using System.Collections;
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows an enclosure: who lives there, how many more could, and what they have.</summary>
public sealed class OverviewMapEnclosureInfoViewModel : ViewModelBehavior
{
    /// <summary>
    /// The countdown that writes LairLevel, kept so that Refresh can stop it.
    /// </summary>
    private Routine? lairRefreshRoutine;

    public Image Image = null!;
    public Text AnimalName = null!, AnimalCountText = null!, LairLevel = null!;

    /// <summary>It is empty: this leads to the animals for it.</summary>
    public SceneObject PlaceHolderButton = null!;

    public SceneObject AnimalImageContainer = null!, LevelBadge = null!;

    /// <summary>It needs something, or no visitor can walk there.</summary>
    public SceneObject RedBorder = null!;

    public SceneObject Trog = null!, PlayGround = null!, Drinking = null!, EDeco = null!, Lair = null!;

    public GameEntity? Entity
    {
        get;
        set
        {
            // There is no check for an equal value, so assigning the same entity again also brings
            // the panel up to date.
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void FocusCameraOnEntity() => Object.Call("JumpToCell", Entity!.Spatial.CenterCell);

    [Operation]
    public void ShowAnimalShop()
    {
        var type = Entity!.GetModule<EnclosureDataProvider>()!.Template.Type;
        FocusCameraOnEntity();
        Services.GetService<IShopManager>().OpenShop(new ShopWindowAction([ShopCategory.Animal, ShopCategoryUtil.GetCategory(type)]));
    }

    public void Refresh()
    {
        // This has to come before the early return as well: a countdown left over from the
        // previous enclosure would go on overwriting LairLevel each second.
        StopRoutine(lairRefreshRoutine);
        var enclosure = Entity?.GetModule<EnclosureDataProvider>();
        Object.ActiveSelf = enclosure is not null;
        if (enclosure is null) return;
        RedBorder.ActiveSelf = enclosure.HasActiveNeed || !enclosure.Data.ConnectedToEntrance;
        ShowAnimals(enclosure, [.. enclosure.Container.GetContainedModules<AnimalDataProvider>()]);
        ShowEquipment(enclosure.Container);
    }

    private void ShowAnimals(EnclosureDataProvider enclosure, List<AnimalDataProvider> animals)
    {
        (AnimalImageContainer.ActiveSelf, PlaceHolderButton.ActiveSelf) = (animals.Count > 0, animals.Count == 0);
        LevelBadge.ActiveSelf = animals.Count > 0;
        // With no animals there is no first one to take a picture, plan or level from, so only the
        // texts are set and the badge, hidden above, keeps its old values.
        if (animals is not [var first, ..])
        {
            (AnimalName.Content, AnimalCountText.Content) = (Loca.Get("overviewmap_no_animal"), "0");
            return;
        }
        // Only if all of them have the same rare colour, it stands for the enclosure.
        var variant = animals.TrueForAll(animal => animal.Data.VariantId == first.Data.VariantId) ? first.Data.VariantId : null;
        var plans = Services.GetService<IConstructionManager>();
        // The variant is null for mixed colours, and then the plan is looked up by the template
        // name of the first animal alone.
        var product = plans.GetPlanForObject(first.TemplateName, variant)!.ProductTemplate;
        Image.ShowIcon(ProductUtils.GetProductImageName(product));
        var room = new RoomMates(animals.Count, enclosure.Data.Space, first.Template.NeededSpace, first.Template.MaxMates);
        // A tank that species share isn't that of the first one, and no number of places holds for all of them.
        (AnimalName.Content, AnimalCountText.Content) = enclosure.HasMultipleSpecies
            ? (ProductUtils.GetTranslation(plans.GetPlanForObject(enclosure.TemplateName)!.ProductTemplate), $"{room.Current}")
            : (ProductUtils.GetTranslation(product), $"{room.Current}/{room.Possible}");
        // Level and shininess come from the same animal, the one of the highest level. A shiny
        // animal of level 2 beside a plain one of level 5 gives a plain badge with 5.
        var best = animals.MaxBy(static animal => animal.Data.Level)!.Data;
        var badge = LevelBadge.Find<LevelBadge>()!;
        (badge.Level, badge.IsShiny) = (best.Level, best.IsShiny);
    }

    private void ShowEquipment(EnclosureContainerModule home)
    {
        // A lookup yields an empty sequence for a type that is missing, so the search for a lair
        // below needs no check of its own.
        var things = home.GetContainedModules<EnclosureObjectDataProvider>().ToLookup(static thing => thing.Template.Type);
        Drinking.ActiveSelf = things.Contains(EnclosureObjectType.Drinking);
        Trog.ActiveSelf = things.Contains(EnclosureObjectType.Feeding);
        PlayGround.ActiveSelf = things.Contains(EnclosureObjectType.Toy);
        Lair.ActiveSelf = things.Contains(EnclosureObjectType.Lair);
        EDeco.ActiveSelf = home.GetContainedModules<EnclosureDecoDataProvider>().Any();
        var upgrade = things[EnclosureObjectType.Lair].FirstOrDefault()?.Owner.GetModule<LairUpgradeModule>();
        // Without a lair, an upgrade module or a button the text is blank. The accelerate icon
        // means that time is running, so the seconds are counted down; any other icon shows the
        // amounts, such as 3/5.
        if (upgrade?.GetButtonConfig().FirstOrDefault() is not { } next) LairLevel.Content = "";
        else if (next.Icon == Icons.ACCELERATE) lairRefreshRoutine = StartRoutine(CountDown(next.RemainingSeconds));
        else LairLevel.Content = $"{next.CurrentAmount}/{next.MaxAmount}";
    }

    /// <summary>
    /// Starting from 2 it shows 2, 1 and 0, one second apart, and then ends with the text for 0
    /// still standing. A negative start writes nothing.
    /// </summary>
    private IEnumerator CountDown(long seconds)
    {
        for (; seconds >= 0; seconds--)
        {
            LairLevel.Content = DateUtils.timeSpanString(seconds);
            yield return Wait.Seconds(1);
        }
    }
}
