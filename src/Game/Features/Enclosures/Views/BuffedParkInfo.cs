using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>A sign over the park that says that some enclosures are at home here, and bring more. Visitors don't see it.</summary>
public sealed class BuffedParkInfo : ViewModelBehavior
{
    public Image Icon = null!;
    public SceneObject Sign = null!;

    public TextToolTipTrigger ToolTip => Sign.Find<TextToolTipTrigger>()!;

    protected override void Init()
    {
        base.Init();
        // Each run begins in the main park, wherever the last one has ended.
        ListenTo<AllGamePrototypesReceivedMessage>(_ => Refresh(ParkType.Main));
        ListenTo<ParkSwitchedMessage>(message => Refresh(message.IsOwn ? message.New.ParkManager.ShownType : null));
    }

    private void Refresh(ParkType? shown)
    {
        var enclosures = Services.GetService<IFactoryManager>().GetFactory<EnclosureFactory>()!.GetTemplates()
            .OfType<VOEnclosureTemplate>();
        Sign.ActiveSelf = shown is not null && enclosures.Any(template => template.IsBuffedIn(shown.Value));
        if (shown is not { } park || !Sign.ActiveSelf) return;

        Icon.ShowIcon($"{park.GetParkIcon()}_small");
        ToolTip.TitleLocaKey = "tt_menu_buffed_park_title";
        ToolTip.TextLocaKey = $"tt_menu_buffed_park_{park.ToString().ToLowerInvariant()}_text";
    }
}
