namespace Halvorn.Fennic.Park.Loading;

/// <summary>How many visitors somebody else's park has, and how they feel.</summary>
public sealed record GetForeignParkStateResponse(
    int park_id, int visitors_total, int visitors_max, int visitors_current, int visitors_very_happy, int visitors_happy,
    int visitors_neutral, int visitors_sad, int visitors_angry);
