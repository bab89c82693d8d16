namespace Halvorn.Engine.Device;

/// <summary>A web page that covers the window. Page and game talk to each other on the main thread.</summary>
public interface IWebView
{
    /// <summary>The page has something to say to the game.</summary>
    event Action<string>? Message;

    /// <summary>The page can't be shown, and why.</summary>
    event Action<string>? Failed;

    /// <summary>Not at first. A page that is out of sight stays loaded.</summary>
    bool Visible { get; set; }

    void Load(string address);

    /// <summary>Runs a script in the page.</summary>
    void Run(string script);
}
