namespace Halvorn.Fennic.Rules.Needs;

/// <summary>How good the food or the medicine is that the player chooses: for nothing, for coins or for diamonds.</summary>
public enum PriceOptionType
{
    Free = 0,
    Normal = 1,
    Premium = 2,
}
