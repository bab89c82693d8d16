/*
 * Fills the box for a building when Entity is set, and hides it for null, for entities without
 * building data and for those with a store or ticket office module.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows any building without a till.</summary>
public sealed class OverviewMapSpecialBuildingViewModel : ViewModelBehavior
{
    public Text BuildingName = null!;
    public Image BuildingImage = null!;

    public GameEntity? Entity
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null
                && value.HasModule<BuildingDataProvider>() && !value.HasModule<StoreModule>() && !value.HasModule<TicketOfficeModule>();
            // A hidden box keeps its old name and picture. Past this line the entity is not null.
            if (!Object.ActiveSelf) return;
            var product = value!.ProductOfBuilding();
            BuildingImage.ShowIcon(product.Skin);
            BuildingName.Content = ProductUtils.GetTranslation(product);
        }
    }

    /// <summary>
    /// Entity must be set by then.
    /// </summary>
    [Operation]
    public void FocusCameraOnBuilding() => Object.Call("JumpToCell", Entity!.Spatial.CenterCell);
}
