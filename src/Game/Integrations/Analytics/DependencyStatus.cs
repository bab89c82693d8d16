namespace Halvorn.Fennic.Integrations.Analytics;

/// <summary>Whether a device has what the counting of events takes.</summary>
public enum DependencyStatus
{
    Available,
    Missing,
    UpdateRequired,
    PermissionDenied,
}
