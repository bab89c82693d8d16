/*
 * Walks through the condition types of the game and the conditions written in the content tables,
 * and collects what the server doesn't know or what can't be shown in a row. AssertNo and
 * FaultsOfRow also serve the other condition tests.
 */
using System.Text.RegularExpressions;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Server.Calls;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Ui.Sprites;
using Microsoft.Extensions.DependencyInjection;

namespace Halvorn.Tests.Play.Conditions;

public sealed class ContentTests : PlayTest
{
    [Fact]
    public void Every_condition_is_known_to_both_sides_and_those_of_the_content_can_be_counted_and_shown()
    {
        game.Start();
        var tables = game.Server.Services.GetRequiredService<Tables>();
        var features = game.Server.Services.GetRequiredService<FeatureIndex>();
        // Types are found by reflection, so a new condition is covered without being listed, but
        // it needs a public constructor without parameters.
        var all = typeof(VOCondition).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(VOCondition)) && !type.IsAbstract && type != typeof(UnknownCondition))
            .Select(type => (VOCondition)Activator.CreateInstance(type)!).ToList();
        AssertNo(
            from condition in all
            let known = features.FindCondition(condition.Type)
            where known is null || (known.Value.Mark.SinceStart != condition.CalcStartCount && condition is not IWindowCondition)
            select condition.Type);

        var written = tables.Names.SelectMany(WrittenIn).Distinct().ToList();
        // Guards the search itself: if the pattern found nothing, the checks below would pass on
        // an empty list.
        Assert.True(written.Count > 100);
        AssertNo(written.SelectMany(line =>
        {
            // The count is thrown away; the call is there to fail if the server can't count the
            // line.
            game.CountOnServer(line);
            var condition = ConditionHands.Watch(line);
            condition.DeRegister();
            return condition is UnknownCondition ? [$"{line} is unknown"] : FaultsOfRow(condition);
        }));
        AssertNo(WrittenIn("tasks").Where(static line => !ConditionHands.Watch(line).Caption().Any(char.IsLetter)).Select(static line => $"{line} says nothing"));

        // A condition runs from its name to the next semicolon. A range such as target=5..10 is
        // cut to target=5, which leaves a single number to parse.
        IEnumerable<string> WrittenIn(string table) => tables.Cells(table).Rows.SelectMany(static row => row)
            .SelectMany(static cell => Regex.Matches(cell, @"\b[A-Z]\w+Condition\b[^;]*"))
            .Select(static match => Regex.Replace(match.Value, @"(?<=target=\d+)\.\.\d+", ""));
    }

    internal static void AssertNo(IEnumerable<string> faults)
    {
        // Joining runs the lazy queries of the callers, so their checks happen here.
        if (string.Join('\n', faults) is not "" and var all) Assert.Fail(all);
    }

    /// <summary>A text that is missing fails the test by itself.</summary>
    internal static IEnumerable<string> FaultsOfRow(VOCondition condition)
    {
        var text = condition.GetTaskText();
        if (text.IndexOfAny(['[', '?']) >= 0) yield return $"{condition.Type} reads \"{text}\"";
        if (condition is not ITaskCondition row) yield break;
        row.GetTooltip();
        // An empty icon name is accepted; a name that is given must exist.
        if (row.GetIconName() is not "" and var icon && !IconUtils.HasIcon(icon)) yield return $"{condition.Type} has no {icon}";
    }
}
