namespace Halvorn.Engine.Device;

/// <summary>Other applications of this device, by the names of their packages. A desktop knows of none: there are no such names.</summary>
public sealed class InstalledApps
{
    public Func<string, bool> Has { get; set; } = static _ => false;
    public Action<string> Launch { get; set; } = static _ => { };
}
