using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>The toys of one game, a ball or in an aquarium bubbles, and how often they were used. They go with the session.</summary>
public sealed class ToyGame
{
    /// <summary>How many a game takes.</summary>
    public const int NumOfClicks = 3;

    private const int BubblesApart = 3;

    private readonly List<PlayBallModule> toys = [];
    private readonly IEntityManager entities = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager;

    /// <param name="patient">It is for this one only; without one, for all in the enclosure.</param>
    public ToyGame(CareSession session, AnimalDataProvider? patient = null)
    {
        (Session, Patient) = (session, patient);
        var stages = ServiceLocator.GetService<IStageManager>();
        if (!HasBubbles) Spawn("minigame_play", new PlayBallModule(session.Enclosure, stages), minRadius: 1);
        else
            for (var i = 0; i < NumOfClicks; i++) Spawn("minigame_bubbles", new PlayBubblesModule(session.Enclosure, stages), BubblesApart);
        session.Ended += () => toys.ForEach(Despawn);
    }

    public CareSession Session { get; }
    public AnimalDataProvider? Patient { get; }
    public IReadOnlyList<PlayBallModule> Toys => toys;
    public int ClicksDone { get; private set; }

    public bool HasBubbles => Session.Enclosure.IsAquaEnclosure;
    public bool IsDone => ClicksDone >= NumOfClicks;

    /// <summary>Who plays.</summary>
    public IEnumerable<AnimalDataProvider> Players => Patient is null ? Session.Residents : [Patient];

    /// <returns>False if the game had been over before.</returns>
    public bool Count()
    {
        if (IsDone || Session.IsOver) return false;
        ClicksDone++;
        Pause(false);
        return true;
    }

    /// <summary>After the last click the toys stay out of reach in any case.</summary>
    public void Pause(bool paused)
    {
        foreach (var toy in toys) toy.Disabled = paused || IsDone;
    }

    /// <summary>What the click that was counted last brings. The last of all gets what the others have left.</summary>
    public int ShareOf(int xp) => IsDone ? xp - (NumOfClicks - 1) * (xp / NumOfClicks) : xp / NumOfClicks;

    /// <summary>Chooses a cell for a toy near somebody who plays.</summary>
    public void FindPlace(IPlayModule toy, int minRadius = 1) => toy.FindRandomFreeCell(
        [.. toys.Where(other => other != toy).Select(static other => other.Owner.Spatial.Cell)], minRadius,
        Patient?.Owner.GetModule<AnimalMotionModule>() is { } motion ? [motion] : null);

    private void Spawn(string name, PlayBallModule toy, int minRadius)
    {
        var entity = ServiceLocator.GetService<IFactoryManager>().GetFactory<SimpleEntityFactory>()!
            .CreateEntity(name, SilentEntityManager.LAYER_GAME_OBJECT);
        entity.AddModule(new EntityInteractionModule());
        entity.AddModule(toy);
        Session.Enclosure.Container?.RegisterContainedEntity(entity);

        FindPlace(toy, minRadius);
        if (toy.NextCell is null) Log.Warning("NO CELL FOUND");
        toy.MoveToFreeSpace(initial: true);
        entities.AddEntity(entity);
        toys.Add(toy);
    }

    private void Despawn(PlayBallModule toy)
    {
        if (toy.Owner is not { Disposed: false } entity) return;
        toy.ResetVisualPosition();
        Session.Enclosure.Owner?.GetModule<EnclosureContainerModule>()?.UnregisterContainedEntity(entity);
        entities.RemoveEntity(entity);
    }
}
