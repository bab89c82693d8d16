namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A mode that keeps a line of the placing bar up to date.</summary>
public interface IInfoTextInputMode
{
    Action<string>? OnUpdateText { get; set; }
}
