using Halvorn.Core.Input;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Views;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>Shows what stands and who lives in an enclosure, and leads to where more of it is had. It changes nothing itself.</summary>
public sealed class EnclosureWindow : BaseWindow<EnclosureWindowAction>
{
    public EnclosureWindowObjectsPage PageObjects = null!;
    public EnclosureWindowAnimalsPage PageAnimals = null!;
    public Category PageOneToggle = null!, PageTwoToggle = null!;
    public ProductViewModel Portrait = null!;
    public EnclosureTypeView TypeView = null!;
    public Text TypeName = null!;

    public EnclosureDataProvider Enclosure => WindowAction!.Enclosure;

    public bool InRehab => BaseParkManager.InRehab;

    private IInputManager InputManager => Services.GetService<IInputManager>();

    /// <summary>Of all that is in the enclosure and has one, in the order in which they came.</summary>
    public List<T> CreateModuleList<T>() where T : class => [.. Enclosure.Container.GetContainedModules<T>()];

    /// <summary>What a thing of this template is in the shop; none if it isn't known there.</summary>
    public IProductTemplate? ProductOf(VOParkObjectTemplate template) =>
        Services.GetService<IConstructionManager>().GetPlanForObject($"{template.Id}")?.ProductTemplate;

    [Operation]
    public void ShowPageOne()
    {
        Turn(EnclosureWindowPage.EnclosureInfo);
        PageObjects.Show(this);
    }

    [Operation]
    public void ShowPageTwo()
    {
        Turn(EnclosureWindowPage.AnimalInfo);
        PageAnimals.Show(this);
    }

    [Operation]
    public void GoToEnclosureExtension()
    {
        OnCloseClicked();
        Enclosure.ExtendEnclosure();
    }

    [Operation]
    public void GoToShopEnclosure() => GoToShop(ShopCategory.Enclosure);

    [Operation]
    public void GoToShopAnimals()
    {
        if (!InRehab)
        {
            GoToShop(ShopCategory.Animal);
            return;
        }

        OnCloseClicked();
        Enclosure.ShowRehabShop();
    }

    /// <summary>Another one of those that live in it.</summary>
    [Operation]
    public void PlaceAnimal()
    {
        if (CreateModuleList<AnimalDataProvider>() is [var first, ..] && first.Owner.GetModule<ShopEntityModule>() is { MayBuy: true })
            Place($"product_{first.TemplateName}");
    }

    /// <summary>One waits in the enclosure, from the warehouse or else from the shop. The window comes back after that.</summary>
    [Operation]
    public void Place(string productId)
    {
        var shop = Services.GetService<IShopManager>();
        if (shop.GetItem(new(productId), ignorePark: InRehab) is not { } item) return;
        if (shop.GetConstructionControle(item, buyItem: true) is not { } control) return;

        // The middle of the meadow of the Animal Hospital may be far out of sight.
        var cell = (InRehab ? InputManager.CurrentCell : null) ?? Enclosure.Owner.Spatial.CenterCell;
        InputManager.StartInputMode(control.CreateConstructionInputMode(cell, checkFreeCellOnStart: true));
    }

    [Operation]
    public void OpenAnimalContextMenu(MongoId animalId)
    {
        if (CreateModuleList<AnimalDataProvider>().Find(animal => animal.Data.Id == animalId) is not { } chosen) return;

        OnCloseClicked();
        chosen.Owner.GetModule<EntityInteractionModule>()?.Interact(InteractionType.Click);
    }

    protected override void Init()
    {
        base.Init();
        PageObjects.Object.ActiveSelf = PageAnimals.Object.ActiveSelf = false;
    }

    protected override void LateInit()
    {
        base.LateInit();
        OnWindowActionChanged();
    }

    protected override void OnWindowActionChanged()
    {
        Portrait.Template = ProductOf(Enclosure.Template);
        (TypeView.EnclosureType, TypeName.Content) = (Enclosure.Template.Type, Enclosure.Template.Type.GetTranslation());
        if (WindowAction!.SelectedPage == EnclosureWindowPage.EnclosureInfo) ShowPageOne();
        else ShowPageTwo();
    }

    protected override void DeInit()
    {
        base.DeInit();
        HideHints();
    }

    private void Turn(EnclosureWindowPage page)
    {
        WindowAction!.SelectedPage = page;
        var first = page == EnclosureWindowPage.EnclosureInfo;
        (first ? PageOneToggle : PageTwoToggle).On = true;
        (PageObjects.Object.ActiveSelf, PageAnimals.Object.ActiveSelf) = (first, !first);

        HideHints();
        // That hint speaks of decorations, and the patients have none.
        if (first && InRehab) return;
        var hint = first ? EnclosureWindowObjectsPage.HINT_TYPE : EnclosureWindowAnimalsPage.HINT_TYPE;
        Bus.Publish(new ShowHintMessage(this, new HintConfig(hint, Loca.Get(hint))));
    }

    private void HideHints()
    {
        Bus.Publish(new HideHintMessage(this, EnclosureWindowObjectsPage.HINT_TYPE));
        Bus.Publish(new HideHintMessage(this, EnclosureWindowAnimalsPage.HINT_TYPE));
    }

    private void GoToShop(ShopCategory category)
    {
        var type = Enclosure.Template.Type.ToShopCategory();
        OnCloseClicked();
        Services.GetService<IShopManager>().OpenShop(new([category, type]));
    }
}
