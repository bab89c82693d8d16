namespace Halvorn.Engine.Assets;

/// <summary>A bundle on its way. Ask in each frame whether it is done.</summary>
public sealed class BundleLoad
{
    /// <summary>Its download has ended, well or not. One that was done from the start never says so.</summary>
    public event Action? Completed;

    public bool Done => Bundle is not null || Error is not null;

    /// <summary>Whoever asked for it closes it.</summary>
    public Bundle? Bundle { get; internal set; }

    public string? Error { get; internal set; }

    /// <summary>The server could not be reached: trying again may help.</summary>
    public bool Unreachable { get; internal set; }

    internal void Complete() => Completed?.Invoke();
}
