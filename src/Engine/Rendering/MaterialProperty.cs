namespace Halvorn.Engine.Rendering;

/// <summary>The names of the properties that are drawn on every model. Numbers go from 0 to 1.</summary>
public static class MaterialProperty
{
    /// <summary>A colour that all others are multiplied by; its opacity counts for what one sees through.</summary>
    public const string Colour = "_Color";

    /// <summary>A colour that covers all others, as far as its opacity says: green for a place that is free, red for one that is taken.</summary>
    public const string Cover = "_Cover";

    /// <summary>A picture that is drawn onto the mesh where it has a place for one. Any other name does as well.</summary>
    public const string Picture = "_MainTex";

    /// <summary>How grey it is.</summary>
    public const string Grey = "_Grey";

    /// <summary>How strongly its rim shines: the thing under the pointer.</summary>
    public const string Rim = "_Fresnel";

    /// <summary>A line goes round it if this is above 0: the thing that is selected. The line has a colour of its own.</summary>
    public const string Outline = "_Outline", OutlineColour = "_OutlineColor";

    public const string Dirt = "_Dirt", Scratches = "_Scratches";

    /// <summary>The scratches lie in three sets. One that is set to 0 is left out.</summary>
    public static readonly IReadOnlyList<string> ScratchSets = ["_Scratches_R", "_Scratches_G", "_Scratches_B"];

    /// <summary>How much of it is built, from the ground up; the rest is a pale sketch. 1 unless set.</summary>
    public const string Built = "_Built";
}
