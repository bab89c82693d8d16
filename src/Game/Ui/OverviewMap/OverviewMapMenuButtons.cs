using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>The menu at the side of a map. It shows one of its panels at a time.</summary>
public sealed class OverviewMapMenuButtons : ViewModelBehavior
{
    public SceneObject? Info, Legend, Filter, Zoom;

    public Slider? ZoomSlider;

    /// <summary>Leads to the other map.</summary>
    public SceneObject SwitchMap = null!;

    /// <summary>The menu itself, and what is left of it when it is folded.</summary>
    public SceneObject Menu = null!, MenuClosed = null!;

    [Operation]
    public void OpenMenu() => Unfold(true);

    [Operation]
    public void CloseMenu()
    {
        CloseAll();
        Unfold(false);
    }

    [Operation]
    public void OpenInfoBox()
    {
        OpenMenu();
        Show(Info);
        // What it shows of an enclosure goes on changing.
        Info?.Find<OverviewMapInfoBoxViewModel>()?.EnclosureInfo.Refresh();
    }

    [Operation]
    public void OpenLegend() => Show(Legend);

    [Operation]
    public void OpenFilter() => Show(Filter);

    [Operation]
    public void OpenZoom() => Show(Zoom);

    [Operation]
    public void CloseInfoBox() => Info?.ActiveSelf = false;

    [Operation]
    public void CloseLegend() => Legend?.ActiveSelf = false;

    [Operation]
    public void CloseFilter() => Filter?.ActiveSelf = false;

    [Operation]
    public void CloseZoom() => Zoom?.ActiveSelf = false;

    public void CloseAll() => Show(null);

    protected override void OnAwake()
    {
        base.OnAwake();
        MenuClosed.ActiveSelf = false;
    }

    private void Unfold(bool open) => (Menu.ActiveSelf, MenuClosed.ActiveSelf) = (open, !open);

    private void Show(SceneObject? panel)
    {
        foreach (var other in new[] { Info, Legend, Filter, Zoom }) other?.ActiveSelf = other == panel;
    }
}
