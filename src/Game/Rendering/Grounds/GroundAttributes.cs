/*
 * Turns nodes of a manifest into definitions of ground. ReadLand builds on ReadGround and adds
 * what only terrains have, their id and border, and it passes on the usual tiling of terrains
 * where ReadGround alone would take 1.
 */
using System.Globalization;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Resources;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Rendering.Grounds;

/// <summary>Reads what all definitions of ground in the manifests have in common.</summary>
public static class GroundAttributes
{
    /// <summary>A terrain, or the floor of an enclosure.</summary>
    public static T ReadLand<T>(this IGraphSerializer node) where T : TerrainDefinition, new()
    {
        var land = node.ReadGround<T>(TerrainDefinition.UsualTiling);
        (land.TemplateId, land.BorderMaterialId) = (node.GetAttribute("id", ""), node.GetAttribute("borderMaterialId", ""));
        return land;
    }

    /// <param name="tiling">What it has unless it says otherwise.</param>
    public static T ReadGround<T>(this IGraphSerializer node, float tiling = 1) where T : GroundDefinition, IGlowingGround, new() => new()
    {
        // The group has to be a whole number from 0 to 255, or byte.Parse throws. The two alphas
        // stay null when they are absent, which is how GroundMaterialRepository knows that it has
        // to keep those of the material.
        MaterialId = node.GetAttribute("materialId", ""),
        TransitionMaterialId = node.GetAttribute("transitionId", ""),
        GroupId = byte.Parse(node.GetAttribute("groupId", ""), CultureInfo.InvariantCulture),
        YOffset = node.Number("yOffset"),
        ColorFrom = node.Text("colorFrom"),
        ColorTo = node.Text("colorTo"),
        TilingX = node.Number("tilingX", tiling),
        TilingY = node.Number("tilingY", tiling),
        EmissionTextureName = node.GetAttribute("emissionId", ""),
        EmissionBorderTextureName = node.GetAttribute("emissionBorderId", ""),
        MinAlpha = node.HasAttribute("minAlpha") ? node.Number("minAlpha") : null,
        MaxAlpha = node.HasAttribute("maxAlpha") ? node.Number("maxAlpha") : null,
    };
}
