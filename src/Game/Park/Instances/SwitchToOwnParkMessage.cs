using Halvorn.Core.Messages;
using Halvorn.Fennic.Guidance.News;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>Asks to bring the player to one of his own parks.</summary>
public sealed class SwitchToOwnParkMessage(
    object sender, Action? callback = null, float windowDelay = 0, Type? windowType = null, string? parkTemplateId = null,
    bool resetCamera = true) : IMessage
{
    /// <summary>To another park, where the player is told first what happened while he was away.</summary>
    public static SwitchToOwnParkMessage WithNews(object sender, string parkTemplateId) =>
        new(sender, windowDelay: 2, windowType: typeof(NewsWindow), parkTemplateId: parkTemplateId);

    /// <summary>The loading screen puts the camera back when it goes.</summary>
    public bool ResetCamera = resetCamera;

    public object Sender => sender;

    /// <summary>Called once the park is there.</summary>
    public Action? Callback => callback;

    public float WindowDelay => windowDelay;

    /// <summary>Opened afterwards.</summary>
    public Type? WindowType { get; set; } = windowType;

    /// <summary>None for the park that he was in last.</summary>
    public string? ParkTemplateId { get; set; } = parkTemplateId;
}
