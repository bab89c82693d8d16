using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Resources;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Simulation;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;

namespace Halvorn.Fennic.Motion;

/// <summary>Puts an entity onto the stage of its enclosure, and keeps three things together: its cell, its figure and its body.</summary>
public abstract class AbstractMotionModule(IStageManager stageManager)
    : IGameEntityModule, IGameEntityStateListener, ISpatialStateListener, IRenderListenerModule, IEnclosureObjectModule, IMovingObject,
        IPositionProvider, IDirectionProvider
{
    /// <summary>Cells a second at which a figure is drawn back to its body, beyond its own pace.</summary>
    private const float Pull = 1.5f;

    /// <summary>The yaw at which it looks at the player.</summary>
    private const float Facing = 180;

    private readonly PositionTrackTarget goal = new(Vector2D.Zero);
    private PathTracker? way;
    private BodyDesc? passive, active;
    private Body? body;
    private bool lowMemActive, firstPositioning = true;

    public virtual GameEntity Owner { get; set; } = null!;

    public virtual GameEntity? EnclosureEntity
    {
        get;
        set
        {
            if (field == value) return;
            RemoveActor();
            field = value;
            CheckPositioning();
        }
    }

    /// <summary>The one that it stands on. None until it has a figure and an enclosure, and while it is carried.</summary>
    public Stage? Stage { get; private set; }

    /// <summary>None as long as nothing is seen of the entity.</summary>
    public Animator? Animator { get => field.Exists() ? field : null; private set; }

    /// <summary>How far it looks along its way.</summary>
    public float AheadDistance { get; set; } = 3;

    /// <summary>How readily it walks where it is pushed.</summary>
    public float External2Walk { get; set; } = 10;

    /// <summary>How far before its goal it slows down.</summary>
    public float StopDistance { get; set; } = 0.5f;

    public float InnerRadius { get; set; } = 1;
    public float OuterRadius { get; set; } = 1.5f;
    public float Mass { get; set; } = 1000;

    /// <summary>How far nose and tail are from its middle, if it is much longer than its body is wide.</summary>
    public float Reach { get; set; }

    public virtual Body Body => body ??= new Body(Passive, RootPosition, RootDirection.PolarAngleRadian);
    public virtual BodyDesc Description => Progressive ? Active : Passive;
    public virtual Vector2D Position => Body.Center;
    public virtual Vector2D Direction => Body.Direction;

    /// <summary>It is on its way somewhere: it takes more room, and those who stand about give way.</summary>
    public bool Progressive
    {
        get => Body.Description == Active;
        set
        {
            if (value != Progressive) Body.ChangeDescription(value ? Active : Passive, keepFlags: true);
        }
    }

    /// <summary>Where its figure is.</summary>
    public Vector2D RootPosition => Animator is { } figure
        ? CrowdixBridge.V2(figure.Transform.Position) : new(Owner.Spatial.CenterCell.X, Owner.Spatial.CenterCell.Y);

    public Vector2D RootDirection => Animator is { } figure ? CrowdixBridge.V2(figure.Transform.Forward).SafeNormalized() : Vector2D.Right;

    /// <summary>How far its steps have carried it in the last frame.</summary>
    public Vector2D DeltaPosition => CrowdixBridge.V2(Animator?.Displacement ?? Vector3.Zero);

    /// <summary>How far they have turned it, from 0 to two pi.</summary>
    public float DeltaRotation => CrowdixBridge.Radian(Angle.NormalizeDeg2(Animator?.Rotation ?? 0));

    private BodyDesc Passive => passive ??= new(InnerRadius, InnerRadius * 1.2f, Mass);
    private BodyDesc Active => active ??= new(InnerRadius, OuterRadius, Mass * 3);

    /// <summary>The middle of the cells that it covers. Those of people stay behind when they go.</summary>
    private Vector2D Middle => Owner.Spatial.Occupies(Owner.Spatial.Cell)
        ? new Geometry.Rectangle2D(Owner.Spatial.OccupiedCells.Bounds).Center : CrowdixBridge.MiddleOf(Owner.Spatial.Cell);

    /// <summary>Sets how it wants to move.</summary>
    /// <param name="move">To its right and ahead.</param>
    /// <param name="force">It goes along <paramref name="move"/>, wherever it faces.</param>
    public abstract void Override(Vector2D move, float direction, float velocity, bool force);

    /// <summary>Hears in each step how much its body was pushed, in cells a second.</summary>
    public abstract void FollowExternalPush(Vector2D velocity);

    /// <summary>It wants to go nowhere.</summary>
    public abstract void ClearIntrinsic();

    /// <summary>It forgets that it was pushed.</summary>
    public abstract void ClearExtrinsic();

    public virtual void ApplyExternalForce(Vector2D posWorld, Vector2D force) => Body.ApplyExternalForce(posWorld, force);

    /// <summary>A way of the world as the figure sees it: to its right and ahead.</summary>
    public Vector2D WorldToLocal(Vector2D translation)
    {
        var ahead = RootDirection;
        return new(translation.Dot(ahead.OrthogonalizedCounterClockwise()), translation.Dot(ahead));
    }

    /// <summary>A tracker for its stage to run. It goes one way at a time, so it is always the same one there.</summary>
    public PathTracker TrackWayTo(Vector2D target)
    {
        goal.Position = target;
        way ??= new(this, goal, float.MaxValue);
        way.Restart();
        return way;
    }

    /// <summary>Finds it another place if it has just arrived or can't stay where it is.</summary>
    public void Reposition(bool force)
    {
        if (!force && !ShouldCalculateReposition()) ApplyPosition(RootPosition);
        else if (force || firstPositioning || !IsCurrentPositionValid()) MoveToPosition(CalculateNewPosition());
        firstPositioning = false;
    }

    public void MoveToPosition(Vector2D centre)
    {
        Owner.Spatial.MoveTo(CrowdixBridge.CellAt(centre));
        ApplyPosition(centre);
        OnPositionChanged();
    }

    /// <summary>Brings the entity to the cell that its body has come to.</summary>
    public void UpdateCell()
    {
        if (CrowdixBridge.CellAt(Position) is var cell && cell != Owner.Spatial.Cell) Owner.Spatial.MoveTo(cell);
    }

    /// <summary>For tuning: its body takes the radii and the mass as they are now.</summary>
    public void DebugFunctionResetBodyDescs()
    {
        var progressive = Progressive;
        (passive, active) = (null, null);
        Body.ChangeDescription(progressive ? Active : Passive, keepFlags: true);
    }

    public virtual void OnRendererInit()
    {
        if ((Owner.Renderer as MeshRenderModule)?.TemplateInstance is not { } model) return;
        lowMemActive = WWWResourceLoader.IsLowOnMemory(model.World.System<Preferences>());
        if (lowMemActive && Owner.HasModule<AnimalDataProvider>()) (InnerRadius, OuterRadius) = (0.0001f, 0.0002f);
        LoadMotionConfig(model);
        (passive, active, Animator) = (null, null, model.FindBelow<Animator>(hidden: true));

        // One that has grown up or changed its look stands where it stood.
        if (lowMemActive || Owner.CurrentState == GameEntityState.Placing) PlaceFigure(Middle, Facing);
        else PlaceFigure(Stage is null ? Middle : Position, Dice.Shared.NextSingle() * 180);
        RemoveActor();
        CheckPositioning();
    }

    public virtual void OnRendererDeInit() { }

    public virtual void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (newState == GameEntityState.Placing)
        {
            firstPositioning = false;
            RemoveActor();
            PlaceFigure(Middle, Facing);
            PlacementStarted();
        }
        else if (oldState == GameEntityState.Placing) CreateActor();
    }

    public virtual void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    {
        if (Owner.CurrentState == GameEntityState.Placing && old != @new) PlaceFigure(Middle, Facing);
    }

    public virtual void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) { }
    public virtual void OnDeformed(IEnumerable<Cell> oldOccupiedCells) { }

    /// <summary>Only the body feels fences and others, so the figure never gets far from it.</summary>
    internal void StayWithBody(float dt)
    {
        if (Animator is not { } figure) return;
        var root = RootPosition;
        if (root.Distance(Position) - (0.1f + InnerRadius * 0.3f) is > 0 and var tooFar)
            figure.Transform.Position += CrowdixBridge.V3((Position - root).Sized(Math.Min(tooFar, DeltaPosition.Length + Pull * dt)));
    }

    /// <summary>Moves figure and body alike.</summary>
    internal void Shift(Vector2D by)
    {
        Body.Center += by;
        PlaceFigure(RootPosition + by, yaw: null);
    }

    /// <summary>May change the distances, the radii and the mass, before the body is made of them.</summary>
    protected abstract void LoadMotionConfig(SceneObject model);

    /// <summary>A free place in its enclosure.</summary>
    protected abstract Vector2D CalculateNewPosition();

    /// <summary>The player has picked it up.</summary>
    protected abstract void PlacementStarted();

    /// <summary>Staff stays where it is. So does an animal where memory is short, if it can.</summary>
    protected virtual bool ShouldCalculateReposition() =>
        !Owner.HasModule<EmployeeDataProvider>() && !(lowMemActive && firstPositioning && IsCurrentPositionValid());

    /// <summary>It was put somewhere else.</summary>
    protected virtual void OnPositionChanged() => Owner.GetModule<AnimalDataProvider>()?.CommitUpdate();

    protected virtual void OnRemovedFromStage() { }

    protected void RemoveActor()
    {
        Stage?.RemoveActor(this);
        (Stage, body, way) = (null, null, null);
        OnRemovedFromStage();
    }

    private void CreateActor()
    {
        if (Stage is not null || EnclosureEntity is not { Disposed: false } enclosure) return;
        (Stage, body) = (stageManager.GetStageByEntity(enclosure), null);
        Stage.CreateActor(this);
    }

    /// <summary>What is being carried takes its place when it is set down.</summary>
    private void CheckPositioning()
    {
        if (Animator is null || Owner.CurrentState == GameEntityState.Placing) return;
        CreateActor();
        if (Stage is not null) Reposition(force: false);
    }

    private bool IsCurrentPositionValid()
    {
        if (Stage is not { Scene: var scene } || RootPosition.IsZero || scene.AnyBarricadeAt(RootPosition, Body.OuterRadius)) return false;
        foreach (var cell in Owner.Spatial.OccupiedCells)
        {
            if (!EnclosureEntity!.Spatial.Occupies(cell)) return false;
            if (Owner.EntityManager.GetEntitiesAt(cell).Any(other => other != Owner && other != EnclosureEntity)) return false;
        }
        return lowMemActive || !scene.AnyBodyAt(RootPosition, Body.InnerRadius, except: Body);
    }

    private void ApplyPosition(Vector2D centre)
    {
        Body.Reposition(centre, new Vector2D(1, -1));
        var offset = Owner.Spatial.OccupiedCells.Count > 1 ? 0.5f : 0;
        PlaceFigure(centre + new Vector2D(offset, offset), lowMemActive ? null : 135);
    }

    private void PlaceFigure(Vector2D point, float? yaw)
    {
        if (Animator?.Transform is not { } figure) return;
        figure.Position = new(point.X, figure.Position.Y, point.Y);
        if (yaw is { } degrees) figure.Yaw = degrees;
    }
}
