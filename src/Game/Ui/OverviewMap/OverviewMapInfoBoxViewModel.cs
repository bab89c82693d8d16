/*
 * Holds the single thing chosen on the map and hands it to the parts that describe it. The three
 * properties are typed views of one field, so at most one of them is not null, and each setter
 * replaces whatever was chosen before, even when it is given null.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Describes what the player has chosen on the map. Each of its parts shows one kind of thing.</summary>
public sealed class OverviewMapInfoBoxViewModel : ViewModelBehavior
{
    private object? selected;

    public OverviewMapEnclosureInfoViewModel EnclosureInfo = null!;
    public OverviewMapShopInfoViewModel ShopInfo = null!;
    public OverviewMapSpecialBuildingViewModel SpecialBuildingInfo = null!;
    public OverviewMapParkExtensionInfoViewModel ExtensionInfo = null!;
    public OverviewMapVideoAdInfoViewModel VideoInfo = null!;

    public GameEntity? SelectedEntity { get => selected as GameEntity; set => Select(value); }
    public IParkExtension? SelectedExtension { get => selected as IParkExtension; set => Select(value); }
    public VideoAdPinProvider? SelectedVideo { get => selected as VideoAdPinProvider; set => Select(value); }

    [Operation]
    public void OnCloseClicked() => Select(null);

    private void Select(object? chosen)
    {
        // The properties read below cast this field, so it must be set first; parts for another
        // kind of thing then receive null.
        selected = chosen;
        Object.ActiveSelf = chosen is not null;
        EnclosureInfo.Entity = ShopInfo.Entity = SpecialBuildingInfo.Entity = SelectedEntity;
        ExtensionInfo.Extension = SelectedExtension;
        VideoInfo.AdPinProvider = SelectedVideo;
    }
}
