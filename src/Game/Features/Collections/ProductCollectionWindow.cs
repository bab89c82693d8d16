/*
 * Lists the collections that pass three filters: the tab's category, the chosen parks and the box
 * that hides redeemed ones. A change of tab or box, or a redeemed reward, ends in Refresh, which
 * builds the list anew from the manager. Refresh also publishes the parks, so the indicators count
 * for the same choice as the list.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Lists the collections of one difficulty, and pays for those that are full.</summary>
public class ProductCollectionWindow : BaseWindow
{
    /// <summary>
    /// Easy, the zero value, until SetCategory is called.
    /// </summary>
    private ProductCollectionCategory category;

    public MultiSelectDropdown ParkFilter = null!;
    public CheckBox HideCompleted = null!;
    public SwipeListConfig CollectionList = null!;
    public SceneObject NothingFound = null!;

    private ISettingsManager SettingsManager => Services.GetService<ISettingsManager>();

    [Operation]
    public void SetCategory(SceneObject button)
    {
        // The button must lead to a category filter; without one this throws.
        category = button.Find<ProductCollectionCategoryFilter>()!.Filter;
        Refresh();
    }

    [Operation]
    public void OnHideCompletedChanged(bool hide)
    {
        // Saved at once, because Init sets the box from the settings when the window opens again.
        SettingsManager.Settings.HideCompletedProductCollections = hide;
        SettingsManager.SaveSettings(SettingsManager.Settings);
        Refresh();
    }

    [Operation]
    public void Redeem(ProductCollectionViewModel row)
    {
        // The button's position is taken before the refresh, which may hide the button or drop the
        // row. Show has set Collection by the time a row can be clicked.
        new RedeemProductCollectionCommand(row.Collection!, WorldGUIUtils.Element2UIPosition(row.RedeemButton)).Execute();
        // Keeps the player on his page after a reward, while the public Refresh does not ask for
        // the page to be kept.
        Refresh(keepPage: true);
    }

    [Operation]
    public void Refresh() => Refresh(keepPage: false);

    protected override void Init()
    {
        base.Init();
        HideCompleted.Set(SettingsManager.Settings.HideCompletedProductCollections);
        ParkTypeOption.Offer(ParkFilter, ParkTypeOption.Owned(), [BaseParkManager.CurrentParkType]);
    }

    /// <summary>A filter in which nothing is chosen lets everything through.</summary>
    private void Refresh(bool keepPage)
    {
        var collections = Services.GetService<IProductCollectionManager>();
        // With no choice, all park types are named outright. An empty list would let only
        // collections without park types through, here and in the indicators that receive it.
        var parks = ParkTypeOption.ChosenIn(ParkFilter) is [_, ..] chosen ? chosen : [.. Enum.GetValues<ParkType>()];
        var listed = collections.GetCollections(parks)
            .Where(collection => collection.Category == category && !(HideCompleted.On && collections.IsCollectionRedeemed(collection.Id)))
            .ToList();
        NothingFound.ActiveSelf = listed.Count == 0;
        CollectionList.Show(
            listed, static (ProductCollectionViewModel row, IProductCollection collection) => row.Show(collection), keepPage: keepPage);
        Bus.Publish(new ProductCollectionFilterChangedMessage(this, parks));
    }
}
