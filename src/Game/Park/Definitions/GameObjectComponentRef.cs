using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Definitions;

/// <summary>One part of a thing that is seen.</summary>
public sealed class GameObjectComponentRef : IMeshRenderInfo
{
    public string id { get; init; } = "";

    /// <summary>Who builds it: "object", "animatedobject", "fence", "scatterobject" or "agent".</summary>
    public string type { get; init; } = "";

    /// <summary>The model, or how the names of its pieces begin.</summary>
    public string skin { get; init; } = "";

    /// <summary>For an animal: which of its kind.</summary>
    public Form form { get; init; } = Form.Male;

    /// <summary>Names the pieces in place of <see cref="skin"/>.</summary>
    public string skinConfigAlias { get; init; } = "";

    /// <summary>The parks in which it isn't seen.</summary>
    public ParkType[]? excludeFrom { get; init; }

    /// <summary>The only parks in which it is seen; none for all.</summary>
    public ParkType[]? includeIn { get; init; }

    public string resourcePack { get; init; } = "";

    /// <summary>The state in which the thing looks like this; none for the usual one.</summary>
    public string? state { get; init; }

    /// <summary>Whose clips it plays; without it, those of its <see cref="skin"/>.</summary>
    public string? animationBundleId { get; init; }
    public string? variantSuffix { get; init; }
    public string? dynamicVariant { get; init; }

    /// <summary>From 0 to 1, for each piece of a fence.</summary>
    public float missingChance { get; init; }

    /// <summary>It isn't the part that stands for the whole thing.</summary>
    public bool ignorePrefabInstance { get; init; }
}
