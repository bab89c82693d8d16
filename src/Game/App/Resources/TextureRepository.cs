/*
 * Wraps sprites in a SpriteDefinition, with mesh, box and offset chosen by the name's prefix, then
 * stores it and publishes a ResourceMessage.
 */
using System.Numerics;
using Halvorn.Core.Entities.Modules;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Canvas.Drawing;

namespace Halvorn.Fennic.App.Resources;

/// <summary>The pictures that have been loaded for the ground and the things on it.</summary>
public sealed class TextureRepository(IMessageBus messageBus) : Definitions<string, SpriteDefinition>
{
    /// <summary>The corners and edges of enclosures that are no plain box.</summary>
    private static readonly Dictionary<string, (Vector3 Size, Vector2 Offset)> Enclosures = new()
    {
        ["enclosures.enc_gras_outer_corner_s"] = (new(2, 1, 2), new(0, 0.2f)),
        ["enclosures.enc_gras_outer_corner_w"] = (new(2, 1, 2), new(0.4f, 0)),
        ["enclosures.enc_gras_edge_nw"] = (new(0.1f, 1, 4), default),
        ["enclosures.enc_gras_edge_se"] = (new(0.1f, 1, 4), default),
    };

    public void Add(string p, params IReadOnlyList<Sprite> sprite)
    {
        var definition = new SpriteDefinition(sprite);
        // The prefix test is case-sensitive, and a name with neither prefix keeps the defaults of
        // SpriteDefinition.
        if (p.StartsWith("grounds", StringComparison.Ordinal)) definition = definition with { MeshType = MeshType.GroundTile };
        else if (p.StartsWith("enclosures", StringComparison.Ordinal))
        {
            // "enclosures.enc_gras_edge_nw" gets its listed box of 0.1 by 1 by 4; an enclosure
            // that isn't listed gets 2 by 1 by 2 and no offset.
            var (size, offset) = Enclosures.GetValueOrDefault(p, (new(2, 1, 2), default));
            definition = definition with { RenderBoxSize = size, UvOffset = offset };
        }
        AddDefinition(p, definition);
        // Has to follow AddDefinition, since a subscriber may look the name up straight away.
        messageBus.Publish(new ResourceMessage(this, p));
    }
}
