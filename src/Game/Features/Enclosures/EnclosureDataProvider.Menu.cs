/*
 * Builds the buttons of an enclosure's menu and carries out what they start. GetButtonConfig picks
 * them by construction, kind of park and unlocked features, and ties each to a method of this
 * class. From there control goes to a window through the bus, to an input mode, to the shop or to
 * a zookeeper's job. Removing and selling both pass MayLeave first, which looks at the animals in
 * the container.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Info;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Enclosures.Spots;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Rehab.Offers;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Features.Shop.Products;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.FrontView;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Fennic.Ui.Windows;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>What its menu offers.</summary>
public sealed partial class EnclosureDataProvider : IContextMenuProvider, IContextMenuButtonProvider
{
    /// <summary>Set while one of its animals is petted. A building site has another menu anyway.</summary>
    public bool AvoidContextMenuWhenHandled { get => field || UnderConstruction; set; }

    public Type ContextMenu => typeof(EnclosureContextMenu);

    /// <summary>
    /// A lazy query: each use asks for the employees anew, so the answer may differ between showing
    /// the button and the click on it.
    /// </summary>
    private IEnumerable<GameEntity> Zookeepers => Owner.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.EMPLOYEES)
        .Where(static person => person.GetModule<EmployeeDataProvider>()!.IsZookeeper);

    /// <summary>
    /// An iterator: the checks run while the caller walks the list, not when it calls. On a
    /// building site only removing and selling can remain, in the Animal Hospital only shop and
    /// info.
    /// </summary>
    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!UnderConstruction)
        {
            if (!InRehab && IsOpen(UnlockableFeature.EnclosureContextMenuZookeeper) && Zookeepers.Any())
                yield return Button(Icons.ASSIGN_ZOOKEEPER, "assign_zookeeper", -3, CallZookeeper);
            if (!InRehab && IsOpen(UnlockableFeature.EnclosureContextMenuExtend))
                yield return Button("icon_enlargen_enclosure", "extend_enclosure", -4, ExtendEnclosure);
            if (!InRehab && IsAquaEnclosure) yield return Button("icon_aquarium_frontview", "show_enclosure_front", 3, ViewEnclosureFront);
            if (IsOpen(UnlockableFeature.ContextMenusShopButton)) yield return Button("icon_shop_orange", "show_shop", 3, ShowShop);
            if (IsOpen(UnlockableFeature.EnclosureContextMenuInfoScreen))
                yield return Button("icon_info", "show_infos", 4, ShowInfoScreen, ContextMenuButtonColor.Blue);
        }
        // This ends the list, so a button added below is missing in the Animal Hospital and until
        // deletion is unlocked. It stands outside the block above because a building site can be
        // removed and sold too.
        if (InRehab || !IsOpen(UnlockableFeature.ContextMenusDeleteButton)) yield break;

        yield return Button(Icons.ICON_BACK_TO_INVENTORY, "remove", 5, RemoveEnclosure);
        yield return Button(Icons.ICON_SELL_FROM_PARK, "button_sell", 5, SellEnclosure);
    }

    /// <summary>The nearest one comes when she has done what she is at, if a path leads here.</summary>
    public void CallZookeeper()
    {
        // Nearest is measured from cell to cell, not along paths. MinBy gives null if there is no
        // zookeeper, and the call then ends without a message.
        if (Zookeepers.MinBy(person => person.Spatial.Cell.Distance(Owner.Spatial.CenterCell)) is not { } keeper) return;
        var fence = Owner.GetModule<EnclosureActionSpotProviderModule>()!;
        // The spot is sought for that one keeper; without a reachable one, neither job nor message
        // follows.
        if (fence.GetClosestReachableActionSpot(keeper.Spatial.Cell) is not { } spot) return;

        keeper.GetModule<AgentModule>()!.AddBehaviourJob(new ZookeeperJob(spot, instances.Current.PathManager));
        bus.Publish(new ShowScrollingMessageMessage(
            this, Loca.Get("zookeeper_called_message"), SKColors.White, ParkInputComponent.Instance.GetCurrentWorldViewCell()));
    }

    public void ExtendEnclosure()
    {
        var input = ServiceLocator.GetService<IInputManager>();
        input.StopInputMode(InputModeStop.Cancel);
        input.StartInputMode(new EnclosureExtensionInputMode(Owner));
    }

    public void ShowInfoScreen() => bus.Publish(new Navigate(
        this, typeof(EnclosureWindow), mode: WindowMode.ShowOverlay | WindowMode.NewStackWindow,
        windowAction: new EnclosureWindowAction(this, EnclosureWindowPage.EnclosureInfo)));

    /// <summary>
    /// Opens without overlay, advisor or animation. If the window is still open when an enclosure's
    /// menu is set up, the menu's Init hands its own enclosure to it.
    /// </summary>
    public void ShowGroundSelection() => bus.Publish(new Navigate(
        this, typeof(EnclosureGroundSelectionWindow), mode: WindowMode.None, windowAction: new EnclosureGroundSelectionWindowAction(this))
    {
        ShowAdvisor = false, Animate = false,
    });

    public void ViewEnclosureFront() => ServiceLocator.GetService<IInputManager>().StartInputMode(new FrontViewInputMode(Owner, bus));

    public void ShowShop()
    {
        if (InRehab) ShowRehabShop();
        else ServiceLocator.GetService<IShopManager>().OpenShop(new(filter: ShopFilter));
    }

    public void ShowRehabShop()
    {
        // The pattern fails on null as well, so a missing service ends in the same popup as an
        // offer that isn't valid.
        if (ServiceLocator.GetService<IRehabShopService>() is { HasValidOffer: true } offers) offers.ShowOffer();
        else Tell("popup_rehab_no_current_offer_text", "popup_rehab_no_current_offer_title");
    }

    /// <summary>What goes into an enclosure of its type. With an animal in it: only that species, and of all toys its own.</summary>
    public IEnumerable<IShopItem> ShopFilter(IEnumerable<IShopItem> items)
    {
        var (type, factories) = (Template.Type.ToShopCategory(), ServiceLocator.GetService<IFactoryManager>());
        // Read once per call of the filter, not per item. The first animal stands for all; null
        // means that none lives here.
        var species = Container.GetContainedModules<AnimalDataProvider>().FirstOrDefault()?.Template;
        // The plan is tested last but one because Suits compares its ObjectId: a product without a
        // construction plan can't be placed and falls out before that.
        return items.Where(item => item.Categories.Contains(type) && item is ProductShopInfo { ProductTemplate: var product }
            && !product.Categories.Contains(ProductCategory.Convertible) && !product.Categories.Contains(ProductCategory.EnclosureGround)
            && product.GetExtensionData<IConstructionPlan>() is { } plan && Suits(item, plan));

        bool Suits(IShopItem item, IConstructionPlan plan)
        {
            // Animals are settled here and don't reach the checks below. If the first animal's
            // template has the Id 7, an animal whose plan has the ObjectId 7 stays and one with 8
            // goes; in an empty enclosure both stay.
            if (item.Categories.Contains(ShopCategory.Animal)) return species is null || species.Id.Equals(plan.ObjectId);
            if (!item.Categories.Contains(ShopCategory.Enclosure) || plan.ObjectId == TemplateName) return false;
            // Only toys are bound to the species; other objects pass whatever animal is inside. If
            // the species has no need to play, there is no toy identifier to match, and each toy
            // falls out.
            return species is null || factories.GetTemplateByPlan(plan) is not VOEnclosureObjectTemplate { Type: EnclosureObjectType.Toy }
                || item.Id.Equals(species.NeedOf(NeedType.Play)?.ToyIdentifier);
        }
    }

    /// <summary>Asks first, with a warning of what would be lost.</summary>
    public void RemoveEnclosure()
    {
        if (!MayLeave()) return;

        const string BuildersWork = "remove_entity_under_construction_content";
        var things = Container.GetContainedModules<EnclosureObjectDataProvider>().ToList();
        var charged = things.Exists(static thing => thing.Data.Charges > 0);
        var inWork = UnderConstruction || things.Exists(static thing => thing.IsBeingUpgraded);
        // Charges outrank building work in the choice of title and text. With both, the title
        // stays the one about charges, while the text names the building work first and the
        // charges after it.
        var (text, title) = charged ? ("remove_enclosures_loose_charges_content", "remove_enclosures_loose_charges_title")
            : inWork ? (BuildersWork, "remove_entity_under_construction_title")
            : ("remove_entity_content", "remove_entity_title");
        var words = charged && inWork ? $"{Loca.Get(BuildersWork)} {Loca.Get(text)}" : Loca.Get(text);
        // Nothing has gone yet: the popup's callback calls CommitEntityRemoval, which takes out
        // the animals, then the other contents, then the enclosure.
        bus.Show(new ShowTextMessageYesNo(this, words, Loca.Get(title), "", _ => CommitEntityRemoval(false)));
    }

    /// <summary>Only the enclosure is sold: what is in it goes into the warehouse.</summary>
    public void SellEnclosure()
    {
        if (MayLeave()) Sell();
    }

    /// <summary>Not while one of its animals is breeding, and then the player is told so.</summary>
    private bool MayLeave()
    {
        // One breeding animal is enough to block, and an empty enclosure passes. On false the
        // popup is already under way, so callers just return.
        if (!Container.GetContainedModules<AnimalDataProvider>().Any(static animal => animal.IsBreeding)) return true;

        Tell("remove_enclosure_blocked_by_animals_content", "remove_enclosure_blocked_by_animals_title");
        return false;
    }

    private void Tell(string textKey, string titleKey, string icon = "") =>
        bus.Show(new ShowTextMessage(this, Loca.Get(textKey), Loca.Get(titleKey), icon));

    private static bool IsOpen(UnlockableFeature feature) => ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature);

    /// <summary>
    /// The click is wrapped in a delegate that drops its argument, so that plain methods can serve.
    /// Callers pass a text key, which is translated here.
    /// </summary>
    private static ContextMenuButtonConfig Button(
        string icon, string toolTipKey, float priority, Action click, ContextMenuButtonColor color = ContextMenuButtonColor.Orange) =>
        new() { Icon = icon, ToolTip = Loca.Get(toolTipKey), Priority = priority, Color = color, ClickDelegate = _ => click() };
}
