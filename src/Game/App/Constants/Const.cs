using Halvorn.Core.Service;

namespace Halvorn.Fennic.App.Constants;

/// <summary>The constants, for code that holds no services.</summary>
public static class Const
{
    private static IGameConstants Received => ServiceLocator.Instance?.GetService<IGameConstants>() is { constantsReceived: true } constants
        ? constants
        : throw new MissingTemplateException("Game Constants have not been received yet.");

    public static float Get(string name) => Received.GetNumber(name);

    /// <summary>The same for the rules, which ask for them by name.</summary>
    public static double Number(string name) => Received.GetNumberDouble(name);
}
