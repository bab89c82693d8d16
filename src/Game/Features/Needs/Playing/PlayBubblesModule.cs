/*
 * Turns the ball into a fixed column that is played with by bursting it. It refuses the clicks and
 * swipes that throw a ball, so it is reached only through Clicked, which the input mode calls when
 * the pointer's ray passes Column. Whether it has burst is kept here and not in the helper, so it
 * outlasts a change of renderer.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs.Panels;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Features.Needs.Playing;

/// <summary>A column of bubbles in an aquarium. It stays where it is, and bursts once.</summary>
public class PlayBubblesModule(EnclosureDataProvider enclosure, IStageManager stageManager)
    : PlayBallModule(enclosure, stageManager), ISpatialStateListener
{
    private static readonly Vector3 Extent = new(0.25f, 2, 0.25f);

    /// <summary>
    /// The same object that the base class holds, under its own type for the calls that only
    /// bubbles have.
    /// </summary>
    private BubblesAnimationHelper? bubblesHelper;

    public override CellSet? HotCells => null;

    public bool HasBurst { get; private set; }

    /// <summary>Some of its bubbles are still there.</summary>
    public bool IsActive => bubblesHelper is { IsActive: true };

    /// <summary>The water that it fills.</summary>
    public Bounds Column => new(Foot - Extent with { Y = 0 }, Foot + Extent);

    private Vector3 Foot => Enclosure.SurfaceOf(Owner.Spatial.Cell);

    /// <returns>True the first time only.</returns>
    public bool Clicked()
    {
        if (HasBurst) return false;
        bubblesHelper?.Clicked();
        // Set even when nothing is drawn, so a second click can't count again.
        return HasBurst = true;
    }

    public override bool AcceptClick(Cell cell) => false;

    public override void PlaySound() => Sounds.PlaySound("splash");

    public override void MoveToFreeSpace(bool initial)
    {
        // Only the first placing moves it; a later call to throw it has no effect.
        if (initial) base.MoveToFreeSpace(initial);
    }

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) => bubblesHelper?.UpdatePosition();
    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) { }
    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) { }

    protected override AbstractBallAnimationHelper CreateAnimHelper(SceneObject visual, float yOffset)
    {
        bubblesHelper = new BubblesAnimationHelper(visual, yOffset);
        // A new helper starts its emitters at once, so they are stopped again for a column that
        // has already burst.
        if (HasBurst) bubblesHelper.Clicked();
        return bubblesHelper;
    }
}
