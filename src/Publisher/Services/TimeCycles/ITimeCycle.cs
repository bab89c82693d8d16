namespace Marvet.Services.TimeCycles;

/// <summary>Something that comes round again and again in real time, such as day and night.</summary>
public interface ITimeCycle
{
    float CycleHours { get; set; }

    /// <summary>How far it has come: 1 after a whole round. After a long absence it may be more for a while.</summary>
    float Progress { get; set; }

    CycleCurve Curve { get; set; }

    /// <summary>So many refreshes are left out after each that counts; null for none.</summary>
    uint? SkippingRefreshCycles { get; set; }

    /// <param name="value">What the curve makes of the progress.</param>
    void OnRefresh(float value);
}
