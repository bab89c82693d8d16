using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>Knows where a thing rests that is being shaken, by one shake or by several at once.</summary>
internal sealed class ShakenPlace : Component
{
    private Vector3 restPosition, shakenPosition;
    private Quaternion restRotation, shakenRotation;

    /// <param name="move">How far it is from its rest now.</param>
    /// <param name="turn">And how far it is turned.</param>
    public void Shake(Vector3 move, Quaternion turn)
    {
        // Others may move it meanwhile, or turn it.
        if (Transform.LocalPosition != shakenPosition) restPosition = Transform.LocalPosition;
        if (Transform.LocalRotation != shakenRotation) restRotation = Transform.LocalRotation;
        (Transform.LocalPosition, Transform.LocalRotation) = (restPosition + Vector3.Transform(move, restRotation), restRotation * turn);
        (shakenPosition, shakenRotation) = (Transform.LocalPosition, Transform.LocalRotation);
    }
}
