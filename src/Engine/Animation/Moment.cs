using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>One moment of a clip while the clip is being drawn. Turns add up, so that small motions can be laid over large ones.</summary>
public sealed class Moment
{
    private readonly Dictionary<string, Vector3> turns = [];

    /// <inheritdoc cref="Stance.Shift"/>
    public Vector3 Shift { get; set; }
    /// <inheritdoc cref="Stance.Squash"/>
    public float Squash { get; set; }
    /// <inheritdoc cref="Stance.Afloat"/>
    public float Afloat { get; set; }
    /// <inheritdoc cref="Stance.Reach"/>
    public float Reach { get; set; }
    /// <inheritdoc cref="Stance.Shut"/>
    public float Shut { get; set; }
    /// <inheritdoc cref="Stance.Rise"/>
    public float Rise { get; set; }

    /// <summary>How far the figure has gone since the clip began, sideways and ahead, in leg lengths.</summary>
    public Vector2 Gone { get; set; }

    internal IReadOnlyDictionary<string, Vector3> Turns => turns;
    internal Stance Stance => new(Shift, Squash, Afloat, Reach, Shut, Rise);

    /// <summary>Turns a bone by degrees: nod about x (down and forward above zero), turn about y (to the right), tilt about z.</summary>
    public Moment Turn(string bone, float nod = 0, float turn = 0, float tilt = 0)
    {
        turns[bone] = turns.GetValueOrDefault(bone) + new Vector3(nod, turn, tilt);
        return this;
    }

    /// <summary>Turns a pair of bones as in a mirror: "ear" means "earLeft" and "earRight"; the numbers are those of the right one.</summary>
    public Moment Both(string bone, float nod = 0, float turn = 0, float tilt = 0) =>
        Turn(bone + "Right", nod, turn, tilt).Turn(bone + "Left", nod, -turn, -tilt);
}
