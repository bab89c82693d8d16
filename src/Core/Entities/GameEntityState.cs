namespace Halvorn.Core.Entities;

/// <summary>Whether a thing is there for others, and whether it is seen.</summary>
public enum GameEntityState
{
    /// <summary>Not finished yet, or gone.</summary>
    Undefined = 0,
    Default = 1,

    /// <summary>The player is placing or moving it and hasn't settled yet.</summary>
    Placing = 2,

    /// <summary>It exists, but isn't shown: a visitor inside a building.</summary>
    Hidden = 3,
}
