namespace Halvorn.Fennic.App.Links;

/// <summary>What a link leads to. Links name it as it is written here, in small letters, or by its number.</summary>
public enum DeepLinkType
{
    None = 0,

    /// <summary>A friend invites to the game. The first parameter says who.</summary>
    recruit_friend = 1,

    Item = 2,
    Booster = 3,
    Club = 4,
}
