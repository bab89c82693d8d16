using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>
/// Something short to see: dust, stars, a coin on its way. Each is made for one use and published in an <see cref="EffectMessage"/>.
/// </summary>
public abstract class AbstractVisualEffect
{
    private Action? done;

    /// <param name="callback">Called once when it is over, also if there was nothing to see.</param>
    public void SetOnDoneCallback(Action callback) => done = callback;

    /// <param name="stage">Where it finds its place.</param>
    protected internal abstract void Start(EffectManager stage);

    protected void OnDone()
    {
        var call = done;
        done = null;
        call?.Invoke();
    }

    /// <summary>Makes what a file of the folder "effects" describes.</summary>
    /// <returns>None if there is no such file; then the effect is over.</returns>
    protected SceneObject? Instantiate(string name, SceneObject above, Action<SceneObject> prepare)
    {
        var file = $"effects/{name}";
        if (Template.Exists(file)) return Template.Load(file).Create(above, prepare);
        Log.Missing($"There is no effect \"{name}\".");
        OnDone();
        return null;
    }
}
