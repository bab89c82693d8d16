/*
 * Puts the questions of LateAnswers to a player, lets the time of each go by, and then has him
 * answer. The theory plays one question per run: it prepares the server and the zoo, asks, waits,
 * answers, and looks at what was sent and paid. The other test compares the two tables of
 * LateAnswers with the commands found by reflection, so that a new one cannot be forgotten.
 */
using System.Reflection;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.Payments;

/// <summary>
/// The park doesn't wait while the player thinks. Whatever he answers then, the server never refuses it, and he never pays too much.
/// </summary>
public sealed class LateAnswerTests : PlayTest
{
    /// <summary>
    /// Passes on the names alone, since the questions hold delegates; the test looks them up again
    /// by name.
    /// </summary>
    public static IEnumerable<TheoryDataRow<string>> Questions =>
        LateAnswers.Questions.Keys.Select(static about => new TheoryDataRow<string>(about));

    [Theory]
    [MemberData(nameof(Questions))]
    public void Who_says_yes_when_the_world_has_gone_on_loses_nothing(string about)
    {
        var question = LateAnswers.Questions[about];
        question.First(game);
        if (question.Event != "")
        {
            game.Events = true;
            game.StartServer();
            // The event has to be running before the player comes in, so the server is started and
            // its time moved on first.
            game.PassUntil(question.Event);
        }
        game.Start(player => question.Zoo(player.Level(30).Coins(1_000_000).Diamonds(5000).Watered()));
        game.Run(2);
        game.ClosePopups();
        // Listens from here on, after the popups of the start are closed, so that those don't
        // count.
        List<ShowPopupMessage> popups = [];
        using var token = game.Service<IMessageBus>().Subscribe<ShowPopupMessage>(popups.Add);
        question.Ask(game);
        game.Until(() => TestGame.FrontPopup is { IsOpen: true } && game.Shows(question.Answer), "he is asked");
        var asked = TestGame.FrontPopup;

        game.Pass(question.Thought);
        game.Run(3);
        game.Until(() => question.Until(game), "it has happened", seconds: 90);
        while (TestGame.FrontPopup is { } other && other != asked) other.Close();
        // Taken right before the answer: what is paid or shown later is a result of it.
        var (before, sofar) = (Purse, popups.Count);
        game.Answer(question.Answer);
        var batch = game.Service<IBatchManager>().LazyBatch;
        // The command may have spoken through a popup or be on its way to the server. The batch is
        // copied before the game runs on and can send it.
        IEnumerable<object?> heard = [.. popups.Select(static popup => popup.Sender), .. batch.ExecutingBatch, .. batch.QueuedBatch];
        Assert.Contains(question.Command, heard.Select(static command => command?.GetType()));
        game.Run(1);
        // Whom it has something to say has not paid.
        if (popups.Skip(sofar).Any(popup => popup.Sender?.GetType() == question.Command)) Assert.Equal(before, Purse);
        game.Picture($"late/{about}");
        game.Agree();
    }

    [Fact]
    public void Each_command_that_can_come_too_late_is_tried_or_has_a_reason()
    {
        var all = typeof(BasePaymentRequest).Assembly.GetTypes().Where(static type => !type.IsAbstract)
            .Where(static type => type.IsAssignableTo(typeof(BasePaymentRequest)) || CanBeTooLate(type)).ToHashSet();
        var tried = LateAnswers.Questions.Values.Select(static question => question.Command).ToHashSet();
        var untried = LateAnswers.Untried.SelectMany(static group => group.Commands).ToList();
        Assert.Equal("", string.Join(' ', all.Except(tried).Except(untried).Select(static type => type.Name).Order()));
        // A reason is out of place for a command that is tried, or that is no longer among those
        // found.
        Assert.DoesNotContain(untried, type => tried.Contains(type) || !all.Contains(type));
    }

    private (long, long) Purse => (game.Balance(Currency.Default), game.Balance(Currency.Premium));

    /// <summary>
    /// GetProperty finds the most derived IsStillPossible. If a class other than AbstractCommand
    /// declares it, the command has a check of its own for being too late.
    /// </summary>
    private static bool CanBeTooLate(Type type) => type.IsAssignableTo(typeof(AbstractCommand))
        && type.GetProperty("IsStillPossible", BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType != typeof(AbstractCommand);
}
