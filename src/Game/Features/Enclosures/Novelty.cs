/*
 * Sends the animals of an enclosure to an object by way of a named, time-limited tracker on the
 * enclosure's stage. AttractAnimals sets the tracker around the object's cells, and the first
 * arrival calls Cheer, which ends the tracker and plays the happy animation on all animals inside.
 * If the thing is an enclosure object, the first animal in the list is also made to play.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Simulation;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Draws the animals of an enclosure to a thing that is new in it. They cheer when the first one is there.</summary>
internal static class Novelty
{
    private const string TrackerName = "enclosureObjectAdded";
    private const float Seconds = 10;

    public static void AttractAnimals(GameEntity thing, EnclosureContainerModule home)
    {
        if (!home.ContainsAnimals) return;

        var cells = thing.Spatial.OccupiedCells.Bounds;
        // The target is one cell wider on each side: bounds at 4, 7 of 2 by 3 cells become 3, 6 of
        // 4 by 5.
        var around = new AreaTrackTarget(cells.X - 1, cells.Y - 1, cells.Width + 2, cells.Height + 2);
        var trails = new InteriorTrailsTracker(around, TrailsTracker.Behaviour.Always) { InteriorDepth = 0.5f, LiveTime = Seconds };
        trails.OnActorReachedTarget += Cheer;
        var stage = home.Owner.GetModule<EnclosureStageModule>()!;
        // The name is shared by all objects, so the tracker of an earlier one has to go before
        // this takes its place.
        stage.StopTracker(TrackerName);
        stage.AddTracker(TrackerName, trails);

        void Cheer(TrailsTracker reached, IMovingObject first)
        {
            // Unsubscribed before anything else, so that a second arrival can't start the cheering
            // again.
            trails.OnActorReachedTarget -= Cheer;
            trails.Stop();
            var animals = home.GetContainedObjectsByModule<AnimalDataProvider>().ToList();
            foreach (var animal in animals)
                animal.GetModule<AnimationModule>()!.PlayAnimation(AnimalDataProvider.HappyAnimation, abortAnimation: false);
            if (thing.HasModule<EnclosureObjectDataProvider>())
                animals.FirstOrDefault()?.GetModule<AgentModule>()?.GetBehaviour<AnimalPlayBehaviour>()?.ForcePlay();
        }
    }
}
