using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Shows a file of the folder "hud" as soon as there are texts, and anew in each run: it may speak another language.</summary>
public sealed class HudPart : Component
{
    private SceneObject? part;

    public string File { get; set; } = "";

    protected override void OnCreate() => ServiceLocator.GetService<IMessageBus>().Subscribe<LocaLoadedMessage>(_ =>
    {
        part?.Destroy();
        part = Template.Load($"hud/{File}").Create(Object);
    });
}
