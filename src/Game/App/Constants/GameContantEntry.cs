namespace Halvorn.Fennic.App.Constants;

/// <summary>A constant that comes as a list of two values.</summary>
public sealed class GameContantEntry(params object?[] values)
{
    public object? First { get; } = values[0];
    public object? Second { get; } = values[1];
}
