namespace Halvorn.Engine.Layout;

/// <summary>Where the content lies that comes with the game.</summary>
public static class ContentFolder
{
    public static string Path { get; } = System.IO.Path.Combine(AppContext.BaseDirectory, "content", "client");
}
