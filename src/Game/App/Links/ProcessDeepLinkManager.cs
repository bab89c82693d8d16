using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Links;

/// <summary>
/// Reads links such as "fennic://recruit_friend/ID": the one that has started the game, and those that reach it while it runs.
/// </summary>
public sealed class ProcessDeepLinkManager : Component
{
    public static ProcessDeepLinkManager? Instance { get; private set; }

    /// <summary>Lets a developer try a link.</summary>
    public void DebugDeepLinkActivated(string url) => Open(url);

    protected override void OnCreate() => Instance ??= this;

    protected override void OnStart()
    {
        var lifecycle = World.System<Lifecycle>();
        lifecycle.LinkOpened += Open;
        if (lifecycle.Link is { Length: > 0 } link) Open(link);
    }

    protected override void OnDestroy()
    {
        World.System<Lifecycle>().LinkOpened -= Open;
        if (Instance == this) Instance = null;
    }

    /// <summary>Links come from outside: what isn't understood is left alone.</summary>
    private void Open(string link)
    {
        if (link.Split("://") is not [_, var address] || address.Contains(':'))
        {
            Log.Warning($"Fake Deeplink: {link}");
            return;
        }
        var parts = address.Split('?')[0].Split('/');
        if (Enum.TryParse<DeepLinkType>(parts[0].ToLowerInvariant(), out var type) && Enum.IsDefined(type))
            ServiceLocator.GetService<IMessageBus>().Publish(new DeepLinkMessage(this, type, parts[1..]));
        else Log.Warning($"Deeplink with unidentified deepLinkType: {parts[0]}");
    }
}
