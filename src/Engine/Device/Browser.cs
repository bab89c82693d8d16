using Halvorn.Engine.Logging;
using static SDL.SDL3;

namespace Halvorn.Engine.Device;

/// <summary>Shows web pages outside the game, in the player's own browser.</summary>
public sealed class Browser
{
    /// <summary>Hands an address to the system. Tests look at it instead.</summary>
    public Func<Uri, bool> Show { get; set; } = static address => SDL_OpenURL(address.AbsoluteUri);

    /// <summary>Only addresses of the web are opened: some come from outside, and others could start programs.</summary>
    public bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme is "http" or "https" && Show(page)) return true;
        Log.Warning($"The browser does not open \"{address}\".");
        return false;
    }
}
