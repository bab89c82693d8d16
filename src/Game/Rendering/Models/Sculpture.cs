using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Fennic.Rendering.Models.Scenery;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>A thing of the park, pressed and ready to be shown.</summary>
/// <param name="Body">What is always seen of it.</param>
/// <param name="Parts">What is only seen in some states of the thing, and its glass.</param>
/// <param name="Lamps">Where light falls onto the ground.</param>
public sealed record Sculpture(Mesh Body, IReadOnlyList<(Condition Shown, Mesh Mesh)> Parts, IReadOnlyList<Vector3> Lamps);
