using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Rendering.Lighting;

/// <summary>Lets the player set how bright the night house is, or leave that to the clock.</summary>
public sealed class DayNightCycleSettings : ViewModelBehavior
{
    /// <summary>The player has set the light, from 0 dark to 1 bright.</summary>
    public event Action<float>? OnSliderChanged;

    public event Action<bool>? OnAutoModeChanged;

    /// <summary>Holds all of it.</summary>
    public Panel Board { get; set; } = null!;

    public Slider Slider { get; set; } = null!;
    public Switch AutoUpdate { get; set; } = null!;

    /// <summary>It stands at the edge of the screen, where the rest of the interface is otherwise.</summary>
    public bool Raised { set => Board.Position = value ? new(0, -16) : new(0, -80); }

    /// <summary>Shows a value without telling anyone.</summary>
    public void SetValue(float value) => Slider.Set(value);

    public void SetAutoMode(bool auto) => AutoUpdate.Set(auto);

    [Operation]
    public void OnSlid() => OnSliderChanged?.Invoke(Slider.Value);

    [Operation]
    public void OnSwitched() => OnAutoModeChanged?.Invoke(AutoUpdate.On);
}
