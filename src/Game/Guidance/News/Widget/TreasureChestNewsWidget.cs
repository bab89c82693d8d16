/*
 * Lists the full treasure chests of the current park, one row for each chest. FindNews picks the
 * chests out of all buildings, and Show binds one chest to its row.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Guidance.News.Scripts;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>The treasure chests of this park that are full.</summary>
public sealed class TreasureChestNewsWidget : NewsListWidget<TreasureChestModule, TreasureChestNewsItem>
{
    public override bool IsAboutPark => true;

    [Operation]
    public void RefreshChestNews() => CheckForNews();

    /// <summary>
    /// A building without a data provider compares null with the type and drops out. OfType then
    /// drops a treasure chest building that has no chest module, so IsFull is never read from null.
    /// </summary>
    protected override IReadOnlyList<TreasureChestModule> FindNews() =>
    [
        .. Services.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)
            .Where(static building => building.GetModule<BuildingDataProvider>()?.Template.BuildingType == BuildingType.TREASURE_CHEST)
            .Select(static building => building.GetModule<TreasureChestModule>()).OfType<TreasureChestModule>().Where(static chest => chest.IsFull),
    ];

    protected override void Show(TreasureChestNewsItem row, TreasureChestModule item) => row.Data = item;
}
