namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A value that a popup lists, with what it stands for.</summary>
public sealed record PopupDisplayData(PopupDisplayData.ValueTypes ValueType, string Value, string Description)
{
    public enum ValueTypes
    {
        Money = 0,
        Premium = 1,
        Xp = 2,
        BreedingChance = 3,
    }
}
