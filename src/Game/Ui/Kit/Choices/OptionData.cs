using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Kit.Choices;

/// <summary>One of the things that can be chosen together. Features derive their own with what it stands for.</summary>
/// <param name="IsLonerOption">It can't be chosen together with others, such as "all".</param>
public record OptionData(string Text, string? Icon = null, bool IsLonerOption = false) : DropdownOption(Text, Icon);
