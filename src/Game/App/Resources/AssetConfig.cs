namespace Halvorn.Fennic.App.Resources;

/// <summary>For which stage of the content a game was built.</summary>
public enum AssetConfig
{
    Dev = 0,
    Stage = 1,
    Live = 2,
    Local = 3,
    Editor = 4,
}
