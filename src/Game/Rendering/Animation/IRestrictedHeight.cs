namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A figure that stays between two heights: it swims or flies.</summary>
public interface IRestrictedHeight
{
    bool IsRestricted { get; }
    float? MinY { get; }
    float? MaxY { get; }

    /// <summary>Somewhere between, another time elsewhere.</summary>
    float StartHeight { get; }
}
