/*
 * Ties the map, its side menu and the overlay together. A click on a marker opens the info box,
 * stores the choice in the box and in the map service, and redraws. Going to a place closes the
 * window first and then publishes the focus message. Init and DeInit frame the time in which input
 * is blocked.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows the park from above: what stands where, what is in need, and what could be bought. From here the player goes there.</summary>
public sealed class OverviewMapWindow : BaseWindow
{
    private IOverviewMapManager map = null!;

    public OverviewMapComponent OverviewMap = null!;

    private OverviewMapMenuButtons MenuButtons => OverviewMap.MenuButtons;

    [Operation]
    public void OnMapIconClicked(object chosen)
    {
        MenuButtons.OpenInfoBox();
        var box = MenuButtons.Info!.Find<OverviewMapInfoBoxViewModel>()!;
        switch (chosen)
        {
            case GameEntity entity: box.SelectedEntity = map.SelectedEntity = entity; break;
            case IParkExtension land: box.SelectedExtension = map.SelectedExtension = land; break;
            case VideoAdPinProvider screen: box.SelectedVideo = map.SelectedVideo = screen; break;
        }
        OverviewMap.Refresh();
        // Comes after the selection is stored, because the overlay reads it from the map service
        // to choose which marker to highlight.
        OverviewMap.Overlay.OnMapMarkerClicked();
    }

    [Operation]
    public void JumpToCell(Cell cell)
    {
        OnCloseClicked();
        Bus.Publish(new FocusMessage(cell, this));
    }

    [Operation]
    public void SwitchMap() => Bus.Publish(new Navigate(this, typeof(WorldMapWindow)) { ShowAdvisor = false, Animate = false });

    public override void OnCloseClicked()
    {
        MenuButtons.CloseMenu();
        base.OnCloseClicked();
    }

    protected override void registerServices()
    {
        base.registerServices();
        map = Services.GetService<IOverviewMapManager>();
    }

    protected override void Init()
    {
        base.Init();
        Bus.Publish(new BlockInputMessage(this, blocked: true));
        // Who has left it for another window may have sold since what he had chosen.
        MenuButtons.CloseAll();
        // CloseAll hides only the panels; this brings back the menu itself, which OnCloseClicked
        // has folded.
        MenuButtons.OpenMenu();
        MenuButtons.SwitchMap.ActiveSelf = Maps.WorldMapOffered;
    }

    protected override void DeInit()
    {
        base.DeInit();
        // Must match the message in Init; without it nothing here would lift the block when the
        // window goes.
        Bus.Publish(new BlockInputMessage(this, blocked: false));
    }
}
