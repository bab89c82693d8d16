/*
 * Fills the map's buttons with the park templates and shows the chosen park in the info box. A
 * click on a button comes back as OnWorldMapButtonClicked, and a park asked for by the window
 * action takes the same path. Init blocks the input and DeInit releases it, so the two messages
 * have to stay a pair.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Input;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.OverviewMap;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>Shows all parks there are. From here the player travels to his own, and finds out how to come to the others.</summary>
public sealed class WorldMapWindow : BaseWindow<WorldMapWindowAction>
{
    private IAllParksManager allParks = null!;

    public OverviewMapMenuButtons MenuButtons = null!;
    public List<WorldMapButtonViewModel> WorldMapButtons = [];

    /// <summary>
    /// Looked up at each access; the menu must have an info box with this view model.
    /// </summary>
    public WorldMapInfoBoxViewModel InfoBox => MenuButtons.Info!.Find<WorldMapInfoBoxViewModel>()!;

    [Operation]
    public void OnWorldMapButtonClicked(IParkTemplate park)
    {
        MenuButtons.OpenInfoBox();
        InfoBox.SelectedParkTemplate = park;
    }

    [Operation]
    public void RefreshWorldMapButtons()
    {
        // A button whose Identifier fits no template gets null and hides itself.
        foreach (var button in WorldMapButtons)
            button.ParkTemplate = allParks.ParkTemplates.FirstOrDefault(park => $"{park.Id}" == button.Identifier);
    }

    [Operation]
    public void SwitchMap() =>
        Bus.Publish(new Navigate(this, typeof(OverviewMapWindow)) { ShowAdvisor = false, Animate = false });

    public override void OnCloseClicked()
    {
        MenuButtons.CloseMenu();
        base.OnCloseClicked();
    }

    protected override void registerServices()
    {
        base.registerServices();
        allParks = Services.GetService<IAllParksManager>();
    }

    protected override void Init()
    {
        base.Init();
        Bus.Publish(new BlockInputMessage(this, blocked: true));
        MenuButtons.OpenMenu();
        MenuButtons.SwitchMap.ActiveSelf = Maps.OverviewMapOffered;
        // Has to come before OnWindowActionChanged, or it would clear the park chosen there.
        InfoBox.SelectedParkTemplate = null;
        RefreshWorldMapButtons();
        OnWindowActionChanged();
        AppearInTurn(WorldMapButtons.Select(static button => button.Object));
    }

    protected override void OnWindowActionChanged()
    {
        // The search goes by the templates on the buttons, so they must be filled before. Without
        // a wanted kind or a fitting button nothing is chosen.
        if (WindowAction?.ParkType is { } wanted) WorldMapButtons.Find(button => button.ParkTemplate?.Type == wanted)?.OnClick();
    }

    protected override void DeInit()
    {
        base.DeInit();
        Bus.Publish(new BlockInputMessage(this, blocked: false));
    }
}
