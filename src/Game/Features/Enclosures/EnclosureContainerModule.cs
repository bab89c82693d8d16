using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.VisualStates;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Knows what stands and lives in an enclosure, and takes it along when that is moved or turned.</summary>
public sealed partial class EnclosureContainerModule
    : IDisposable, ISpatialStateListener, IGameEntityStateListener, IGameEntityModule, IVisualStateProvider
{
    private readonly List<GameEntity> contents = [];
    private readonly MessageSubscriptionToken[] tokens;

    /// <summary>The visual state that holds while it tells of it.</summary>
    private string? announced;

    public EnclosureContainerModule(EnclosureDataProvider dataProvider, IMessageBus messageBus)
    {
        (DataProvider, Owner) = (dataProvider, dataProvider.Owner);
        tokens =
        [
            messageBus.Subscribe<EnclosureExtendedMessage>(_ => OnCellsChanged(), message => message.Enclosure == this),
            messageBus.Subscribe<GameEntityMovedMessage>(
                _ => OnCellsChanged(), message => message.GameEntity == Owner || Contains(message.GameEntity)),
            messageBus.Subscribe<GameEntityBuiltMessage>(_ => StageModule.Reset(), message => Contains(message.GameEntity)),
            // Else dirt would lie below what has come to stand on it.
            messageBus.Subscribe<GameEntityMovedMessage>(_ => Announce("Furnished"), message => Contains(message.GameEntity)),
            messageBus.Subscribe<GameEntityBuiltMessage>(_ => Announce("Furnished"), message => Contains(message.GameEntity)),
        ];
    }

    /// <summary>Something has come or gone.</summary>
    public event Action? RegisteredEntitiesChanged;

    public event VisualStateChangedEvent? OnStateChanged;

    public GameEntity Owner { get; set; }

    public EnclosureDataProvider DataProvider { get; }

    public VOEnclosureTemplate Template => DataProvider.Template;

    /// <summary>In the order in which they came. A loop by index needs no memory; copy it before anything comes or goes.</summary>
    public IReadOnlyList<GameEntity> Contents => contents;

    public bool ContainsAnimals { get; private set; }

    public bool ContainsTrough => Troughs.Any();

    /// <summary>Several species may live in it.</summary>
    public bool MultiSpecies => Template.SharedInCurrentPark;

    /// <summary>Several do.</summary>
    public bool HasMultipleSpecies => DataProvider.HasMultipleSpecies;

    /// <summary>The stage that a shelter needs before the first animal breeds in it; 0 without animals.</summary>
    public int RequiredLairLevel => GetContainedModules<AnimalDataProvider>().FirstOrDefault()?.Template.RequiredLairLevel ?? 0;

    private IEnumerable<VOEnclosureObjectTemplate> Troughs => GetContainedModules<EnclosureObjectDataProvider>()
        .Select(static thing => thing.Template).Where(static template => template.Type == EnclosureObjectType.Feeding);

    /// <summary>That of the enclosure with this id; none if the park has no such enclosure.</summary>
    public static EnclosureContainerModule? Find(IEntityManager park, string? enclosureId) => park
        .GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Select(static enclosure => enclosure.GetModule<EnclosureContainerModule>()!)
        .FirstOrDefault(container => container.DataProvider.Id == enclosureId);

    /// <summary>Takes in all that is in the park already and names this enclosure as its own.</summary>
    public void InitializeContainedEntities(IEntityManager current)
    {
        var id = DataProvider.Id;
        Take<EnclosureObjectDataProvider>(
            GameEntityTypeZaz.ENCLOSURE_OBJECTS, thing => thing.Data.EnclosureInstanceId == id && LiesWithin(thing));
        Take<EnclosureDecoDataProvider>(
            GameEntityTypeZaz.ENCLOSURE_DECO, deco => deco.Data.EnclosureInstanceId == id && LiesWithin(deco));
        Take<AnimalDataProvider>(GameEntityTypeZaz.ANIMALS, animal => animal.Data.EnclosureInstanceId == id);
        if (BaseParkManager.InRehab)
            Take<IEnclosureObjectModule>(GameEntityTypeZaz.EMPLOYEES, employee => employee.EnclosureEntity == Owner);
        StageModule.UpdateNavSeeds();

        // It may not if the enclosure has lost its shape. An animal is found another place.
        bool LiesWithin(ParkObjectDataProvider thing) => Owner.Spatial.OccupiedCells.Contains(thing.Owner.Spatial.OccupiedCells);

        void Take<T>(GameEntityType type, Func<T, bool> belongs) where T : class
        {
            // An animal that is seen already looks for its place at once, which changes the manager's lists.
            foreach (var entity in current.GetEntitiesOfType(type).ToList())
                if (entity.GetModule<T>() is { } module && belongs(module)) RegisterContainedEntity(entity);
        }
    }

    public void RegisterContainedEntity(GameEntity entity)
    {
        if (Contains(entity)) return;

        contents.Add(entity);
        foreach (var module in entity.GetModules<IEnclosureObjectModule>()) module.EnclosureEntity = Owner;
        ContainsAnimals |= entity.HasModule<AnimalDataProvider>();
        RegisteredEntitiesChanged?.Invoke();
    }

    /// <summary>When the last animal goes, nobody waits for anything any more.</summary>
    public void UnregisterContainedEntity(GameEntity entity)
    {
        if (!contents.Remove(entity)) return;

        foreach (var module in entity.GetModules<IEnclosureObjectModule>()) module.EnclosureEntity = null;
        if (ContainsAnimals && !(ContainsAnimals = ContainsObjectsOfType<AnimalDataProvider>()))
            (DataProvider.Data.CareTime, DataProvider.Data.FoodTime, DataProvider.Data.PlayTime) = (null, null, null);
        OnCellsChanged();
        RegisteredEntitiesChanged?.Invoke();
    }

    /// <summary>Takes an object or a decoration from the enclosure that it is in.</summary>
    /// <returns>False if that is this one.</returns>
    public bool TakeOver(GameEntity thing)
    {
        if (Contains(thing)) return false;

        thing.GetModule<IEnclosureObjectModule>()!.EnclosureEntity?.GetModule<EnclosureContainerModule>()!.UnregisterContainedEntity(thing);
        RegisterContainedEntity(thing);
        return true;
    }

    public bool Contains(GameEntity entity) => contents.Contains(entity);

    /// <summary>A copy.</summary>
    public List<GameEntity> GetContainedObjects() => [.. contents];

    public IEnumerable<GameEntity> GetContainedObjectsByModule<T>() where T : class =>
        contents.Where(static inside => inside.HasModule<T>());

    /// <summary>The first module of this type of each one that has any.</summary>
    public IEnumerable<T> GetContainedModules<T>() where T : class
    {
        for (var i = 0; i < contents.Count; i++)
            if (contents[i].HasModule<T>(out var module)) yield return module;
    }

    /// <summary>Whether the first module of this type of any of them is such.</summary>
    public bool ContainsModule<T>(Predicate<T> isSuch) where T : class
    {
        for (var i = 0; i < contents.Count; i++)
            if (contents[i].HasModule<T>(out var module) && isSuch(module)) return true;
        return false;
    }

    /// <summary>Those that can't stay where they are if this block goes.</summary>
    public IEnumerable<T> Touching<T>(EnclosureBlock block) where T : ParkObjectDataProvider =>
        GetContainedModules<T>().Where(thing => thing.Owner.Spatial.OccupiedCells.Any(cell => block.Touches(cell.X, cell.Y)));

    public bool ContainsObjectsOfType<T>() where T : class => contents.Exists(static inside => inside.HasModule<T>());

    /// <summary>The troughs of the Animal Hospital feed all.</summary>
    public bool ContainsTroughForEnclosureType(EnclosureType type) =>
        Troughs.Any(trough => trough.AllowedEnclosureType == type || trough.AllowedEnclosureType == EnclosureType.Rehab);

    /// <summary>How many of its animals are at home in which type of enclosure.</summary>
    /// <param name="addRehab">The Animal Hospital counts as one more.</param>
    public Dictionary<EnclosureType, int> GetAmountOfAnimalsByEnclosureType(bool addRehab)
    {
        var homes = GetContainedModules<AnimalDataProvider>().Select(static animal => animal.Template.AllowedEnclosureType);
        return (addRehab ? homes.Prepend(EnclosureType.Rehab) : homes).CountBy(static type => type).ToDictionary();
    }

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    {
        CatchUpFrom(oldOccupiedCells);
        Announce("Moved");
    }

    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation)
    {
        var radians = rotation * Math.PI / 180;
        foreach (var inside in contents)
        {
            // What walks about has a cell, but no shape to turn.
            if (inside.Spatial is SimpleSpatialModule walker) walker.MoveTo(walker.Cell.RotatedAround(0, 0, radians));
            else inside.Spatial.RotateAround(0, 0, rotation);
        }
        CatchUpFrom(oldOccupiedCells.Select(cell => cell.RotatedAround(0, 0, radians)));
        Announce("Rotated");
    }

    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) { }

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        foreach (var inside in GetContainedObjects()) inside.CurrentState = newState;
    }

    public bool HasVisualState(string flag) => flag == announced;

    public void Dispose()
    {
        foreach (var token in tokens) token.Dispose();
    }

    /// <summary>
    /// Shifts the contents from where the enclosure would have these cells to where it is. Its anchor can't tell how far that is: it
    /// changes its place in the shape with each turn.
    /// </summary>
    private void CatchUpFrom(IEnumerable<Cell> cells)
    {
        if (contents.Count == 0) return;

        var (left, front) = (int.MaxValue, int.MaxValue);
        foreach (var cell in cells) (left, front) = (Math.Min(left, cell.X), Math.Min(front, cell.Y));
        var bounds = Owner.Spatial.OccupiedCells.Bounds;
        foreach (var inside in contents) inside.Spatial.Move(bounds.X - left, bounds.Y - front);
    }

    private void Announce(string state)
    {
        announced = state;
        OnStateChanged?.Invoke();
        announced = null;
    }
}
