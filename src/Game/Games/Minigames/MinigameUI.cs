using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The panel of one kind of little games: how far the player has come, and what he works with.</summary>
public sealed class MinigameUI : ViewModelBehavior
{
    private IMinigame? currentGame;
    private MessageSubscriptionToken? token;

    public ProgressBar ProgressBar = null!;
    public Image Icon = null!;
    public Text Task = null!;
    public SceneObject AccelerateButton = null!;

    public MinigameType Type { get; set; }

    [Operation]
    public void AccelerateGame() => currentGame?.Accelerate();

    [Operation]
    public void OnFindNext() => currentGame?.FindNext();

    /// <summary>It listens while it is hidden, or it would never show.</summary>
    protected override void OnAwake()
    {
        base.OnAwake();
        Task.Content = Loca.Get($"minigame_{Type}_task".ToLowerInvariant());
        token = Bus.Subscribe<ToggleMinigameUIMessage>(OnToggle, message => message.Game.Type == Type);
        RunOnEnable(() => Object.ActiveSelf = currentGame is not null);
    }

    protected override void Dipose()
    {
        base.Dipose();
        token?.Dispose();
        Follow(null);
    }

    private void OnToggle(ToggleMinigameUIMessage message)
    {
        Follow(message.Show ? message.Game : null);
        Object.ActiveSelf = message.Show;
        if (currentGame is null) return;
        ProgressBar.UpdateCurrentAndMaxAmount(currentGame.JobsDone, currentGame.TotalJobs);
        AccelerateButton.ActiveSelf = true;
    }

    private void Follow(IMinigame? game)
    {
        currentGame?.OnProgressChanged -= OnProgressChanged;
        currentGame = game;
        currentGame?.OnProgressChanged += OnProgressChanged;
    }

    private void OnProgressChanged(bool finished)
    {
        // The reward flies after this, and the panel may have found its place only now.
        currentGame!.ProgressEffectTarget = WorldGUIUtils.Element2UIPosition(Icon);
        ProgressBar.CurrentAmount = currentGame.JobsDone;
        AccelerateButton.ActiveSelf = !finished;
        if (finished) Sounds.PlaySound("game_end");
    }
}
