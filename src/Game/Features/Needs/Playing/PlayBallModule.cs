/*
 * Brings a toy to a new cell in two steps. FindRandomFreeCell or FindCellInDirection only writes
 * NextCell; MoveToFreeSpace then moves the entity there at once, while the animation helper lets
 * the visible ball catch up. The helper lives from OnRendererInit to OnRendererDeInit, so the toy
 * can also be moved while nothing of it is drawn. Subclasses change how it reacts and looks by
 * overriding the virtual members.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>A ball: it knows where it can be thrown, and gets there.</summary>
public class PlayBallModule(EnclosureDataProvider enclosure, IStageManager stageManager)
    : IGameEntityModule, IRenderListenerModule, IPlayModule
{
    /// <summary>A light animal has to run further. Two cells are a run even for a heavy one.</summary>
    private const float RunByMass = 30, LeastRun = 2;

    /// <summary>The cosine of the angle by which a throw may miss the direction of the swipe.</summary>
    private const float Cone = 0.9f;

    private AbstractBallAnimationHelper? animHelper;

    public GameEntity Owner { get; set; } = null!;
    public EnclosureDataProvider Enclosure => enclosure;
    public bool Disabled { get; set; }
    public Cell? NextCell { get; private set; }
    /// <summary>
    /// Null as long as no owner is set, which callers take as no hot zone.
    /// </summary>
    public virtual CellSet? HotCells => Owner?.Spatial.OccupiedCells;

    protected SceneObject? Visual => Owner?.Renderer is MeshRenderModule { TemplateInstance: var shown } && shown.Exists() ? shown : null;

    private EnclosureContainerModule Container => enclosure.Owner.GetModule<EnclosureContainerModule>()!;
    private IEnumerable<Cell> InnerCells => enclosure.Owner.GetModule<BorderModule>()!.InnerCells;

    public virtual bool AcceptClick(Cell cell) => true;

    public virtual void PlaySound() => Sounds.PlaySound(Sounds.BALL_DROP);

    public void FindRandomFreeCell(IReadOnlyList<Cell> usedCells, int minRadius, IReadOnlyList<AnimalMotionModule>? animals)
    {
        var (stage, here) = (stageManager.GetStageByEntity(enclosure.Owner), CrowdixBridge.MiddleOf(Owner.Spatial.Cell));
        // Its present cell is left out, so a cell chosen here always means a move.
        var inner = InnerCells.Where(cell => cell != Owner.Spatial.Cell).ToHashSet();
        // Only without given animals, and only in the first round, must a node have been reached
        // by seeds; the loop drops this demand afterwards.
        var mustBeReached = animals is null;
        animals ??=
        [
            .. Container.GetContainedModules<AnimalMotionModule>().Where(static animal => animal.Animator is not null)
                .OrderByDescending(animal => animal.RootPosition.Distance(here)),
        ];

        // Each round asks for less room. With a minRadius of 3, the other toys must be more than 3
        // cells away, then more than 2, then more than 1. Below 1 no round runs, and the choice is
        // left to chance.
        for (var radius = minRadius; radius >= 1; radius--, mustBeReached = false)
        {
            foreach (var animal in animals)
            {
                // A mass of 8 gives 30 / 8 = 3.75, rounded up to 4 cells; a mass of 100 gives 1,
                // which is raised to 2.
                var run = MathF.Max(MathF.Ceiling(RunByMass / animal.Mass), LeastRun);
                var best = stage.NavGrid.SampleRegion(animal.Body.CalculateAABB(run))
                    .Where(node => (!mustBeReached || node.ReachedBySeeds > 0) && node.Center.Distance(animal.RootPosition) >= run
                        && CrowdixBridge.CellAt(node.Center) is var cell && inner.Contains(cell)
                        && usedCells.All(used => used.Distance(cell) > radius) && !stage.Scene.AnyBarricadeAt(node.Center, 1))
                    .MaxBy(node => node.Center.Distance(here));
                // The order of the animals counts: the first one with a fitting node decides, even
                // if a later one had a node farther from the toy.
                if (best is null) continue;
                NextCell = CrowdixBridge.CellAt(best.Center);
                return;
            }
        }
        NoFreeCellFound([.. inner.Except(usedCells)]);
    }

    /// <summary>Chooses the farthest free cell in the direction of a swipe, up to twice as far as that went.</summary>
    /// <returns>False if there is none.</returns>
    public bool FindCellInDirection(Vector3 direction)
    {
        // NextCell changes only on success, so the caller can fall back on another search. A swipe
        // 3 cells long reaches cells up to 6 away, within about 26 degrees to either side. The
        // toy's own cell drops out, since normalizing a zero vector gives NaN, and no comparison
        // with that is true.
        var from = Owner.Spatial.Cell;
        var along = InnerCells.Except(Container.Contents.SelectMany(static thing => thing.Spatial.OccupiedCells))
            .Where(cell => cell.Distance(from) <= 2 * direction.Length()
                && Vector3.Dot(Vector3.Normalize(direction), Vector3.Normalize(cell.ToWorldPos() - from.ToWorldPos())) >= Cone)
            .ToList();
        if (along.Count > 0) NextCell = along.MaxBy(cell => cell.Distance(from));
        return along.Count > 0;
    }

    public virtual void MoveToFreeSpace(bool initial)
    {
        if (NextCell is not { } cell || cell == Owner.Spatial.Cell) return;
        // The entity goes first and without delay, so whoever asks for its cell during the flight
        // gets the goal.
        Owner.Spatial.MoveTo(cell);
        if (!initial) animHelper?.TweenDoubleBounce(cell.CenterWorldPos());
    }

    public virtual void ResetVisualPosition() => animHelper?.Reset();

    public virtual void OnRendererInit()
    {
        // The height is read once, at the cell where the toy is now, and the helper keeps it for
        // all later throws.
        if (Visual is { } visual) animHelper = CreateAnimHelper(visual, enclosure.SurfaceOf(Owner.Spatial.Cell).Y);
    }

    /// <summary>What it looks like is used again, perhaps in another park.</summary>
    public void OnRendererDeInit()
    {
        // Must come before the helper is dropped: it cancels running tweens and puts the parts
        // back, or the next user would get them in the middle of a throw.
        ResetVisualPosition();
        animHelper = null;
    }

    /// <param name="yOffset">The height of the ground or the water on which it lies.</param>
    protected virtual AbstractBallAnimationHelper CreateAnimHelper(SceneObject visual, float yOffset) =>
        enclosure.Template.Type == EnclosureType.Water
            ? new WaterBallAnimationHelper(visual, yOffset) : new GroundBallAnimationHelper(visual, yOffset);

    private void NoFreeCellFound(Cell[] unused)
    {
        // With no cell left NextCell keeps its old value, and MoveToFreeSpace does nothing if the
        // toy is already there.
        if (unused.Length > 0) NextCell = unused[Dice.Shared.Next(unused.Length)];
    }
}
