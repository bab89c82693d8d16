namespace Halvorn.Core.Entities.Modules;

/// <summary>One look of the ground that an entity brings along.</summary>
public class GroundDefinition
{
    public string MaterialId { get; set; } = "";

    /// <summary>Drawn where this ground meets another.</summary>
    public string TransitionMaterialId { get; set; } = "";

    /// <summary>Grounds of one group are drawn as one area.</summary>
    public byte GroupId { get; set; }

    public float Margin { get; set; }
    public float YOffset { get; set; }
    public float? MinAlpha { get; set; }
    public float? MaxAlpha { get; set; }

    /// <summary>One end of a range of colours, as in HTML; empty for none.</summary>
    public string ColorFrom { get; set; } = "";

    public string ColorTo { get; set; } = "";

    /// <summary>The state of the render module in which the ground looks like this.</summary>
    public string State { get; set; } = "";

    public float TilingX { get; set; }
    public float TilingY { get; set; }
}
