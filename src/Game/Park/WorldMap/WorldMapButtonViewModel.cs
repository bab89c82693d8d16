/*
 * Shows one park as a button on the map, in one of three states worked out from ParkAccess. The
 * window finds the template by Identifier and sets it, which shows or hides the button and
 * refreshes it. A click only hands the template on, and the window does the rest.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>A park on the world map: open, for sale, waiting for a level, or locked.</summary>
public class WorldMapButtonViewModel : ViewModelBehavior
{
    public SceneObject StateLevelLocked = null!, StateUnlocked = null!, StateLocked = null!, QuestIcon = null!;
    public Text LevelText = null!;

    public Text? ParkName;

    /// <summary>Shown as long as it can be bought.</summary>
    public PriceDisplayConfig? Price;

    /// <summary>The player is there.</summary>
    public SceneObject? Here;

    /// <summary>The id of the park's template.</summary>
    public string Identifier { get; set; } = "";

    public IParkTemplate? ParkTemplate
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // The same template set again still refreshes, which is how the map shows a new state
            // after a purchase.
            if (value is not null) Refresh(value);
        }
    }

    [Operation]
    public void OnClick()
    {
        if (ParkTemplate is not null) Object.Call("OnWorldMapButtonClicked", ParkTemplate);
    }

    private void Refresh(IParkTemplate park)
    {
        var access = ParkAccess.To(park);
        // TooEarly is never true for an unlocked park, so exactly one of the three states is
        // shown.
        var locked = !access.Unlocked && !access.TooEarly;
        (StateUnlocked.ActiveSelf, StateLevelLocked.ActiveSelf, StateLocked.ActiveSelf) = (access.Unlocked, access.TooEarly, locked);
        // What is left here is a park that is neither for sale nor waiting for its house or a
        // level.
        QuestIcon.ActiveSelf = locked && !access.HouseMissing && !access.Available;
        LevelText.Content = $"{access.Price?.MinLevel}";
        ParkName?.Content = park.LocalizedName;
        Price?.Price = locked && access is { HouseMissing: false, Available: true } ? access.Price : null;
        Here?.ActiveSelf = ServiceLocator.GetService<IInstanceManager>().Own.ParkManager.ParkTemplate.Id == park.Id;
    }
}
