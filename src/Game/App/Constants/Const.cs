using Halvorn.Core.Service;

namespace Halvorn.Fennic.App.Constants;

/// <summary>The constants, for code that holds no services.</summary>
public static class Const
{
    public static float Get(string name) => ServiceLocator.Instance?.GetService<IGameConstants>() is { constantsReceived: true } constants
        ? constants.GetNumber(name)
        : throw new MissingTemplateException("Game Constants have not been received yet.");
}
