/*
 * Assigning ParkTemplate drives this button: null hides it, a park shows it and runs Refresh.
 * Refresh turns on exactly one of three state objects, asking HasWayIn only about special parks.
 * Nothing here listens for later changes, so the state is as old as the last assignment.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>A park on the world map: open, waiting for a level, or locked.</summary>
public class WorldMapButtonViewModel : ViewModelBehavior
{
    public SceneObject StateLevelLocked = null!, StateUnlocked = null!, StateLocked = null!, QuestIcon = null!;
    public Text LevelText = null!;

    /// <summary>The id of the park's template.</summary>
    public string Identifier { get; set; } = "";

    public IParkTemplate? ParkTemplate
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is not null) Refresh(value);
        }
    }

    [Operation]
    public void OnClick()
    {
        if (ParkTemplate is not null) Object.Call("OnWorldMapButtonClicked", ParkTemplate);
    }

    /// <summary>An indoor park is entered through its house, which may stand in any of the player's parks.</summary>
    private static bool HasWayIn(IParkTemplate park)
    {
        // A park that names a feature needs it unlocked before its house counts at all; one
        // without goes straight to the search.
        if (park.Unlock is { } feature && !ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature)) return false;
        var (house, instances) = (park.Type.GetParkBuildingIdentifier(), ServiceLocator.GetService<IInstanceManager>());
        // In a park of the player's own, the stored buildings of that park are skipped and its
        // live entities are searched instead.
        var onScreen = instances.IsOwn ? instances.Own.ParkManager.ParkData?.ParkType : null;
        return ServiceLocator.GetService<ParkService>().VoParkHolder.Parks.Where(stored => stored.ParkType != onScreen)
            .SelectMany(static stored => stored.Buildings)
            .Concat(instances.Current.EntityManager.GetEntities().Select(static thing => thing.GetModule<BuildingDataProvider>()?.Data))
            .Any(building => building?.building_id == house);
    }

    private void Refresh(IParkTemplate park)
    {
        var (parks, id) = (ServiceLocator.GetService<IAllParksManager>(), $"{park.Id}");
        var reachable = !park.Type.IsSpecial() || HasWayIn(park);
        // The main park needs no entry in UnlockedParks.
        var unlocked = reachable && (park.Type == ParkType.Main || parks.UnlockedParks.Contains(id));
        // Without a price or a minimum level the comparison with null is false, so the park is
        // never too early. With MinLevel 12, level 11 is too early, while level 12 falls through
        // to StateLocked.
        var tooEarly = reachable && !unlocked && park.Price?.MinLevel > ServiceLocator.GetService<IUserLevelProvider>().Level!.Level;
        (StateUnlocked.ActiveSelf, StateLevelLocked.ActiveSelf, StateLocked.ActiveSelf) = (unlocked, tooEarly, !unlocked && !tooEarly);
        // A special park without a way in is locked too, but gets no quest icon.
        QuestIcon.ActiveSelf = reachable && StateLocked.ActiveSelf && !parks.AvailableParks.Contains(id);
        LevelText.Content = $"{park.Price?.MinLevel}";
    }
}
