using System.Numerics;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>What flies off where somebody works: cuttings at the plant, everything else from the tool.</summary>
/// <param name="position">The corner of the cell that is worked on.</param>
/// <param name="bonePosition">Where the tool is.</param>
/// <param name="parent">What the particles go along with.</param>
public sealed class HarvestVisualEffect(
    Vector3 position, Vector3 bonePosition, string name, string toolName, SceneObject? parent, bool usedByTool)
    : ParticleVisualEffect(Vector3.Zero, Vector3.Zero, name, parent)
{
    private const string Grass = "HarvestEffect_grass", Water = "HarvestEffect_water";

    public string ToolName => toolName;
    public bool UsedByTool => usedByTool;

    protected override void Prepare(SceneObject particles)
    {
        if (Name is not (Grass or Water)) Carrier?.Transform.LookAt(position);
        particles.Transform.Position = Name == Grass ? position + new Vector3(0.5f, 0, -0.5f) : bonePosition;
        particles.Transform.Rotation = Quaternion.Identity;
    }
}
