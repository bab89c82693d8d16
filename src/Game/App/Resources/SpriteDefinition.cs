using System.Numerics;
using Halvorn.Core.Entities.Modules;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>Pictures that lie on the ground or stand in the park, and the box that they are drawn on.</summary>
public sealed record SpriteDefinition(
    IReadOnlyList<Sprite> Textures, MeshType MeshType = MeshType.RenderBox, Vector3 RenderBoxSize = default, Vector2 UvOffset = default);
