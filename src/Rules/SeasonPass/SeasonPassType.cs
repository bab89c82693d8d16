namespace Halvorn.Fennic.Rules.SeasonPass;

/// <summary>The rows of rewards of a season. Everybody has the first one; the others are bought.</summary>
public enum SeasonPassType
{
    Standard = 0,
    Premium = 1,
    Vip = 2,
}
