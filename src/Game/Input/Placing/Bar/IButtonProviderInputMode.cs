namespace Halvorn.Fennic.Input.Placing.Bar;

/// <summary>A mode that brings buttons of its own to the placing bar.</summary>
public interface IButtonProviderInputMode
{
    IEnumerable<InputModeButtonConfig> GetButtonConfigs();
}
