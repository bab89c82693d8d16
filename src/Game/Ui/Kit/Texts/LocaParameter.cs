namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>A value in the text of a <see cref="LocalizedLabel"/>.</summary>
public sealed class LocaParameter
{
    public string Key { get; set; } = "";
    public string DefaultValue { get; set; } = "";
}
