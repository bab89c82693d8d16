using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Choices;

/// <summary>Chooses any of several things, as filters do. Its list stays open for more.</summary>
public class MultiSelectDropdown : OptionsField, IChoice
{
    private const float IconSize = 24;

    private int[] values = [];
    private bool filled;

    /// <summary>Others are chosen, by the player or by code.</summary>
    public event Action? Changed;

    /// <summary>The numbers of the chosen options, in their order.</summary>
    public IReadOnlyList<int> Values
    {
        get => values;
        set
        {
            values = [.. value.Where(option => option >= 0 && option < Options.Count).Distinct().Order()];
            ShowChoice();
            Changed?.Invoke();
        }
    }

    /// <summary>At first the first one is chosen. What is chosen stays so, as long as there is such an option.</summary>
    public override IReadOnlyList<DropdownOption> Options
    {
        get => base.Options;
        set
        {
            base.Options = value;
            if (filled || value.Count == 0) values = [.. values.Where(option => option < value.Count)];
            else (values, filled) = ([.. Enumerable.Range(0, SelectAllByDefault ? value.Count : 1)], true);
        }
    }

    /// <summary>At first all are chosen.</summary>
    public bool SelectAllByDefault { get; set; }

    public bool HideAfterSelection { get; set; }

    /// <summary>It shows the words of all that is chosen as one list, without icons.</summary>
    public bool MergePreviewTexts { get; set => Show(ref field, value); }

    /// <summary>As long as several things are chosen, it shows their icons alone.</summary>
    public bool MergePreviewIcons { get; set => Show(ref field, value); }

    object IChoice.Value => values;

    protected override bool Many => true;

    public void AddOptions(IEnumerable<DropdownOption> options) => Options = [.. Options, .. options];

    public void AddOptions(IEnumerable<string> texts) => AddOptions(texts.Select(static text => new OptionData(text)));

    public void AddOptions(IEnumerable<Sprite> icons) => AddOptions(icons.Select(static icon => new OptionData("", icon.Name)));

    /// <summary>With the next options it begins as a new one does.</summary>
    public void ClearOptions() => (Options, filled) = ([], false);

    protected override bool IsChosen(int option) => values.Contains(option);

    protected override void Pick(int option)
    {
        Values = IsChosen(option) ? [.. values.Where(other => other != option)]
            : IsLoner(option) ? [option]
            : [.. values.Where(other => !IsLoner(other)), option];
        if (HideAfterSelection) Close();
    }

    protected override void PaintChosen(SKCanvas canvas, SKRect room, TextStyle letters)
    {
        var chosen = values.Select(option => Options[option]).ToList();
        // Without icons between them, the words need commas.
        if (MergePreviewTexts || chosen.TrueForAll(static option => option.Icon is null))
        {
            var text = string.Join(", ", chosen.Select(static option => option.Text));
            canvas.Write(text, letters, room, rich: chosen.Exists(static option => option.Rich));
            return;
        }
        var flow = new Flow(room, Theme.Space.Small);
        // Where there is no room for all the words, the icons say it.
        var worded = chosen.Count == 1 || !MergePreviewIcons && chosen.Sum(option => WidthOf(option, letters)) <= room.Width;
        foreach (var option in chosen)
        {
            if (flow.Rest.Width < IconSize) return;
            if (option.Icon is { } icon) canvas.Icon(icon, flow.Left(IconSize).Middle(IconSize, IconSize));
            if (!worded && (MergePreviewIcons || option.Icon is not null)) continue;
            var place = flow.Left(MathF.Min(letters.WidthOf(option.Text, option.Rich), flow.Rest.Width));
            canvas.Write(option.Text, letters, place, rich: option.Rich);
        }
    }

    private static float WidthOf(DropdownOption option, TextStyle letters) =>
        letters.WidthOf(option.Text, option.Rich) + Theme.Space.Small + (option.Icon is null ? 0 : IconSize + Theme.Space.Small);

    private bool IsLoner(int option) => Options[option] is OptionData { IsLonerOption: true };
}
