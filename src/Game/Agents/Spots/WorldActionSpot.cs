using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A spot that the definition of a thing gives its place. It moves and turns with the thing.</summary>
public class WorldActionSpot(GameEntity entity, SpotDefinition definition) : IActionSpot
{
    /// <summary>So far ahead lies what is looked at, so that those who stand a little off look the same way.</summary>
    private const float Sight = 2;

    /// <summary>The thing that it belongs to.</summary>
    public GameEntity Entity => entity;

    public SpotDefinition Definition => definition;
    public string Animation => definition.Animation;
    public string State => definition.State;

    public virtual Vector3 WorldPos => PlaceOf(definition.Place);
    public virtual Vector3 StandPos => WorldPos;

    /// <summary>Where somebody looks who stands there.</summary>
    public Vector3 Forward => DirectionOf(definition.Place);

    /// <summary>The middle of the thing, unless the definition says where to look.</summary>
    public virtual Vector3 OwnerPos => definition.Place.Facing is null ? Middle : WorldPos + Forward * Sight;

    public virtual Cell Cell => WorldPos.FromWorldToCell();
    public virtual float Chance => definition.Chance;
    public virtual bool Occupied { get; protected set; }

    /// <summary>The thing stands in the park, and is more than a building site.</summary>
    public bool Active =>
        entity.CurrentState == GameEntityState.Default && entity.GetModule<EntityConstructionModule>() is not { UnderConstruction: true };

    /// <summary>It is kept for those who are still on their way when the thing is taken out of the park.</summary>
    protected Vector3 Middle => field = entity.Spatial?.Middle() ?? field;

    private float Turn => entity.Spatial?.Rotation ?? 0;

    public virtual Vector3 CalcInteractionPos(IAgentController controller, GameEntity entity) => WorldPos;
    public virtual bool MayInteract(GameEntity entity) => Active;
    public virtual void Occupy() => Occupied = true;
    public virtual void UnOccupy() => Occupied = false;

    public virtual void ExecuteAction(GameEntity entity, Action? onDone)
    {
        var agent = entity.GetModule<AgentModule>()!;
        if (State != "") agent.AddBehaviourJob(new ChangeVisualStateJob(State));
        if (Animation != "") agent.AddBehaviourJob(new SpecialAnimationJob(Animation, onDone));
        else onDone?.Invoke();
    }

    /// <summary>Where a place of the thing is in the world.</summary>
    protected Vector3 PlaceOf(SpotPlace place) => Middle + Turned(new(place.X, 0, place.Z), Turn);

    /// <summary>Without a facing of its own, a place looks at the middle of the thing.</summary>
    protected Vector3 DirectionOf(SpotPlace place) =>
        Turned(Vector3.UnitZ, Turn + (place.Facing ?? float.RadiansToDegrees(MathF.Atan2(-place.X, -place.Z))));

    protected static Vector3 Turned(Vector3 offset, float degrees)
    {
        // Exact for quarter turns: a spot must not slip into the next cell.
        var (sine, cosine) = float.SinCosPi(degrees / 180);
        return new(offset.X * cosine + offset.Z * sine, 0, offset.Z * cosine - offset.X * sine);
    }
}
