/*
 * Opens, fills and hides the palette as the messages of the terrain input mode demand, and shows
 * the fuel spent so far. A click on a view comes in through SetTerrain, which goes to the mode,
 * and SetBorders, which moves the highlight.
 */
using Halvorn.Core.Input;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Fuel;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>The palette of terrains that the park on the screen can be painted with.</summary>
public class EditTerrainWidget : FuelToolPanel
{
    private readonly HashSet<TerrainViewModel> views = [];
    private VOTerrainTemplate? chosen;

    public SwipeListConfig ListConfig = null!;

    /// <summary>
    /// Null as soon as another input mode is current, and then a choice has no effect on painting.
    /// </summary>
    private EditTerrainInputMode? Mode => Services.GetService<IInputManager>().GetCurrentInputMode() as EditTerrainInputMode;

    public void SetTerrain(string id) => Mode?.SetActiveTerrain(id);

    /// <summary>A click on the chosen one puts it away.</summary>
    public void SetBorders(TerrainViewModel item)
    {
        // The mode toggles its own active terrain in the same way, so both must be called once for
        // each click or highlight and paint drift apart.
        chosen = item.Data == chosen ? null : item.Data;
        // Views out of use have null as data, which would match an empty choice without the first
        // check.
        foreach (var view in views) view.SetHighlight(chosen is not null && view.Data == chosen);
    }

    [Operation]
    public override void OnBuyMoreFuel()
    {
        base.OnBuyMoreFuel();
        ToggleVisible(false);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ToggleEditTerrainMessage>(message =>
        {
            ToggleVisible(message.Show);
            ShowSpent(0);
            if (message.Show) ShowTerrains();
        });
        ListenTo<UpdateUITerrainMessage>(message => ShowSpent(message.CurrentPrice));
        ListenTo<MoreFuelMessage>(_ => OnBuyMoreFuel());
        ListenTo<PopupClosedMessage>(_ =>
        {
            // Brings back the palette that OnBuyMoreFuel has hidden, but only if the player is
            // still painting.
            if (Mode is not null) ToggleVisible(true);
        });
    }

    private void ShowTerrains()
    {
        var (terrain, park) = (Services.GetService<ITerrainManager>(), Services.GetService<IInstanceManager>().Current.ParkManager);
        // False sorts before true, so the base terrain comes first and the others follow by rising
        // price.
        var offered = terrain.GetTemplates().Where(land => land.AvailableInPark.Contains($"{park.ParkTemplate.Id}"))
            .OrderBy(land => land != terrain.GetBaseTerrain()).ThenBy(static land => land.Price?.Amount);
        chosen = null;
        ListConfig.Show(offered, (TerrainViewModel view, VOTerrainTemplate land) =>
        {
            views.Add(view);
            view.Data = land;
            view.SetHighlight(land == chosen);
        }, static view => view.Data = null);
    }
}
