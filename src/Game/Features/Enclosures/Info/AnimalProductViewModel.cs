/*
 * Shows one entry of the animal list, which the animals page hands over through Data. The entry's
 * type picks which of four objects is visible, and only an entry with both an animal and its
 * product goes on to fill the details. Clicks are passed by name to operations of the enclosure
 * window, which does the actual work.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Info;

/// <summary>A card in the list of an enclosure's animals: one of them, or a way to get more.</summary>
public sealed class AnimalProductViewModel : ViewModelBehavior
{
    public ProductViewModel Product = null!;
    public Image GenderImage = null!;
    public Text PopularityText = null!;
    public SceneObject AnimalCard = null!, ExtendButton = null!, ShopButton = null!, PlaceButton = null!;
    public SceneObject PopularityInfo = null!, Baby = null!;
    public LevelBadge LevelBadge = null!;

    public UserProductToolTipTrigger Trigger => AnimalCard.Find<UserProductToolTipTrigger>()!;

    /// <summary>None leaves its place empty.</summary>
    public EnclosureAnimalListData? Data
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    [Operation]
    public void GotoShopClicked() => Object.Call(nameof(EnclosureWindow.GoToShopAnimals));

    [Operation]
    public void ExtendEnclosureClicked() => Object.Call(nameof(EnclosureWindow.GoToEnclosureExtension));

    [Operation]
    public void PlaceAnimalClicked() => Object.Call(nameof(EnclosureWindow.PlaceAnimal));

    [Operation]
    public void OnAnimalClick()
    {
        // The window gets only the id and looks the animal up again among those now in the
        // enclosure, so one that has left meanwhile is ignored.
        if (Data?.AnimalData is { } animal) Object.Call(nameof(EnclosureWindow.OpenAnimalContextMenu), animal.Id);
    }

    private void Refresh()
    {
        // With no entry the type is null and equals none of the four values, so these lines hide
        // everything in a cell that is emptied.
        AnimalCard.ActiveSelf = Data?.Type == EnclosureAnimalListType.Animal;
        ShopButton.ActiveSelf = Data?.Type == EnclosureAnimalListType.Shop;
        ExtendButton.ActiveSelf = Data?.Type == EnclosureAnimalListType.Extend;
        PlaceButton.ActiveSelf = Data?.Type == EnclosureAnimalListType.Place;
        Product.Template = Data?.Product;
        // Cards for shop, room or placing end here. Their animal details keep old values, which do
        // no harm as AnimalCard is hidden.
        if (Data is not { AnimalData: { } animal, Product: { } product }) return;

        Trigger.Product = AsStack(product, animal);
        Baby.ActiveSelf = Data.IsBaby;
        GenderImage.ShowIcon(animal.Gender.GetBigIcon());
        (LevelBadge.Level, LevelBadge.IsShiny) = (animal.Level, animal.IsShiny);
        PopularityInfo.ActiveSelf = !BaseParkManager.InRehab;
        PopularityText.Content = $"+{StringUtils.FormatNumber(Data.Popularity)}";
    }

    /// <summary>The tooltip tells of it as of one in the warehouse, but doesn't count it as stock.</summary>
    private static IUserProduct AsStack(IProductTemplate product, VOAnimal animal)
    {
        // An animal without an adult time gets 0 seconds and counts as grown in the tooltip; with
        // 90 seconds left it is a baby. The Baby mark on the card comes from the entry instead.
        var left = animal.AdultTime?.GetRemainingSeconds() ?? 0;
        return ServiceLocator.GetService<IProductManager>().CreateUserProduct($"{product.Id}", new AnimalUserProductInfo
        {
            Level = animal.Level, IsBaby = left > 0, AdultTimeLeft = left,
            IsShiny = animal.IsShiny, IsRehab = animal.IsRehab, IsHealed = animal.IsHealed,
        });
    }
}
