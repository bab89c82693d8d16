namespace Halvorn.Core.Entities.Modules;

/// <summary>One look of the ground that an entity brings along.</summary>
public class GroundDefinition
{
    public string MaterialId { get; set; } = "";

    /// <summary>What is drawn where it meets other ground; empty for nothing.</summary>
    public string TransitionMaterialId { get; set; } = "";

    /// <summary>Where two grounds meet, that of the higher group reaches over the other.</summary>
    public byte GroupId { get; set; }

    /// <summary>How far inside its cells it begins.</summary>
    public float Margin { get; set; }

    /// <summary>The height of its surface.</summary>
    public float YOffset { get; set; }

    /// <summary>How opaque it is at the least, if it is water.</summary>
    public float? MinAlpha { get; set; }

    /// <summary>The same at the most.</summary>
    public float? MaxAlpha { get; set; }

    /// <summary>Tints its outline, as "#RRGGBB". It counts only together with <see cref="ColorTo"/>.</summary>
    public string? ColorFrom { get; set; }

    /// <summary>Tints its middle.</summary>
    public string? ColorTo { get; set; }

    /// <summary>The look of the entity that it belongs to; none for the plain one.</summary>
    public string? State { get; set; }

    /// <summary>How often its pattern repeats, compared with the usual.</summary>
    public float TilingX { get; set; }
    public float TilingY { get; set; }
}
