using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rendering.VisualStates;

namespace Halvorn.Fennic.Features.Needs.Cleaning;

/// <summary>Lets dirt lie in an enclosure for as long as that has to be cleaned.</summary>
public class DirtVisualStateComponent : Component, IVisualStateComponent
{
    /// <summary>So many cells around a bush, or around a cell on which something stands, are hidden by it.</summary>
    private const float CoverRadius = 1.2f;

    private readonly List<DirtComponent> spawnedDirt = [];
    private bool dirty;

    /// <summary>Pieces have been laid out or taken away.</summary>
    protected event Action? OnDirtChanged;

    protected event Action? OnOwnerSet;

    /// <summary>Files of the folder "objects".</summary>
    public string SimpleDirt { get; set; } = "Dirt";

    public string HeavyDirt { get; set; } = "Dirt";

    /// <summary>The enclosure.</summary>
    protected GameEntity? Owner { get; private set; }

    /// <summary>With those that have been wiped away.</summary>
    protected IReadOnlyList<DirtComponent> SpawnedDirt => spawnedDirt;

    /// <summary>Something has come to stand on dirt that was still there. Animals only walk over it.</summary>
    private bool IsBuiltOver => spawnedDirt.Exists(heap => !heap.IsGone && Owner!.GetModule<EnclosureContainerModule>()!.Contents.Any(
        inside => !inside.HasModule<AnimalDataProvider>() && inside.Spatial.Occupies(heap.Transform.Position.FromWorldToCell())));

    private static IGameObjectPool Pool => ServiceLocator.GetService<IGameObjectPool>();

    public void UpdateVisibility(IVisualGameEntityBinding binding)
    {
        // It comes out of a pool, where it has kept the dirt of its last use.
        var renewed = Owner != binding.Entity || binding.HasStateFlag("Rotated") || binding.HasStateFlag("Moved")
            || (binding.HasStateFlag("Furnished") && IsBuiltOver);
        if ((Owner = binding.Entity) is null) return;

        OnOwnerSet?.Invoke();
        if (!renewed && dirty == binding.HasStateFlag("Care")) return;

        dirty = binding.HasStateFlag("Care");
        RemoveDirt();
        if (dirty && !BaseParkManager.InRehab) SpawnDirt();
    }

    protected override void OnDisable() => Owner = null;

    protected DirtComponent InstatiateDirt(string template, Vector3 position)
    {
        var piece = Pool.GetPrefabInstance(template)!;
        piece.MoveTo(Object, keepPlace: false);
        (piece.Transform.Position, piece.Transform.Angles) = (position, new(0, Dice.Shared.Next(3) * 90, 0));
        var dirt = piece.Find<DirtComponent>()!;
        dirt.Init(Owner!.GetModule<EnclosureNeedCareModule>()!);
        return dirt;
    }

    protected static void PutAway(List<DirtComponent> pieces)
    {
        foreach (var piece in pieces) Pool.ReturnPrefabInstanceToPool(piece.Object);
        pieces.Clear();
    }

    private void RemoveDirt()
    {
        if (spawnedDirt.Count == 0) return;
        PutAway(spawnedDirt);
        OnDirtChanged?.Invoke();
    }

    private void SpawnDirt()
    {
        var plants = ParkRenderComponent.Instance.GetSceneObjectByEntity(Owner!)?.FindAllBelow<ScatterObjectOffset>(hidden: true)
            .Select(static plant => plant.Transform.Position) ?? [];
        var things = Owner!.GetModule<EnclosureContainerModule>()!.Contents.Where(static inside => !inside.HasModule<AnimalDataProvider>())
            .SelectMany(static thing => thing.Spatial.OccupiedCells).Select(static cell => cell.CenterWorldPos());
        var cover = plants.Concat(things).ToArray();
        var dirt = Owner.GetModule<EnclosureNeedCareModule>()!.GetDirt(cell =>
            cover.Any(place => Vector3.Distance(place, cell.CenterWorldPos() with { Y = place.Y }) < CoverRadius));
        foreach (var cell in dirt.SimpleDirt) InstantiateDirt(SimpleDirt, cell);
        foreach (var cell in dirt.HeavyDirt) InstantiateDirt(HeavyDirt, cell);
        OnDirtChanged?.Invoke();
    }

    private void InstantiateDirt(string template, Cell cell) =>
        spawnedDirt.Add(InstatiateDirt(template, Owner!.GetModule<EnclosureDataProvider>()!.SurfaceOf(cell)));
}
