using Halvorn.Core.Application;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Makes the view of the dialogues when the first one begins: only then are there texts for it. One serves a whole run.</summary>
public sealed class DialogueUI : ViewModelBehavior
{
    private DialogueViewModel? view;

    protected override void Init()
    {
        base.Init();
        ListenTo<DialoguePlayerStartedMessage>(message =>
            (view ??= Template.Load("hud/Dialogue").Create(Object).Find<DialogueViewModel>()!).Bind(message.Player));
        ListenTo<DeInitializeApplicationMessage>(_ =>
        {
            view?.Object.Destroy();
            view = null;
        });
    }
}
