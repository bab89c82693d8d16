namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>
/// Something short to see: dust, stars, a coin on its way. Each is made for one use and published in an <see cref="EffectMessage"/>.
/// </summary>
public interface IEffect
{
    /// <summary>For the <see cref="EffectManager"/>.</summary>
    void Start();

    /// <param name="callback">Called once when it is over, also if there was nothing to see.</param>
    void SetOnDoneCallback(Action callback);
}
