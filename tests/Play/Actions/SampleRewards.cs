/*
 * Shows a bare window inside a running game: adds this assembly to Classes, starts the game,
 * navigates to the window's type by message, and after half a second returns the instance that the
 * world holds.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Actions;

/// <summary>A window with the cells and rows that those of tasks are made of.</summary>
public sealed class SampleRewards : BaseWindow
{
    public ListConfig Rewards = null!;
    public List<ConditionViewModel> Rows = [];

    public static SampleRewards Show(TestGame game, Action<PreparedPlayer>? prepare = null)
    {
        Classes.Add(typeof(SampleRewards).Assembly);
        game.Start(prepare);
        game.Service<IMessageBus>().Publish(new Navigate(game, typeof(SampleRewards)));
        game.Run(0.5);
        return game.Host.World.Find<SampleRewards>()!;
    }
}
