/*
 * Creates a text for each bonus message from the bus, unless the settings hide them. Show first
 * forgets destroyed texts, then removes the oldest if the list is full, and gives the new one a
 * line of its own at its cell.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Ui.ParkTexts;

/// <summary>Shows words about bonuses where they were earned, a few at a time, unless the player does without them.</summary>
public sealed class StaticTextManager : Component
{
    private const int Most = 5, LineHeight = 32;

    private readonly List<(SceneObject Text, Cell Cell, int Line)> shown = [];

    public Template TextTemplate = null!;

    protected override void OnCreate() => ServiceLocator.GetService<IMessageBus>().Subscribe<ShowStaticMessageMessage>(Show);

    private void Show(ShowStaticMessageMessage message)
    {
        if (ServiceLocator.GetService<ISettingsManager>().Settings.HideBonusXPText) return;
        shown.RemoveAll(static one => one.Text.Destroyed);
        if (shown.Count >= Most)
        {
            shown[0].Text.Destroy();
            shown.RemoveAt(0);
        }
        var cell = message.State.Cell;
        // The lowest line free at this cell: with 0 and 2 taken it is 1, an offset of 32. At most
        // four entries are left here, so one of the five lines is free and First finds it.
        var line = Enumerable.Range(0, Most).First(line => !shown.Exists(one => one.Cell == cell && one.Line == line));
        var text = TextTemplate.Create(Object, thing =>
        {
            var words = thing.Find<StaticTextBehavior>()!;
            words.ManualOffsetY = LineHeight * line;
            words.Init(message);
        });
        shown.Add((text, cell, line));
    }
}
