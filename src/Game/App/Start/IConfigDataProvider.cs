namespace Halvorn.Fennic.App.Start;

/// <summary>Has the settings that come with the game.</summary>
public interface IConfigDataProvider
{
    ConfigData ConfigData { get; }
}
