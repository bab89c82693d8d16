using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Ui.Kit.Amounts;

/// <summary>A number, or one out of another.</summary>
public class AmountLabel : Text
{
    private int? maxAmount;

    public int CurrentAmount
    {
        get;
        set
        {
            field = value;
            Write();
        }
    }

    public int MaxAmount
    {
        get => maxAmount ?? 0;
        set
        {
            maxAmount = value;
            Write();
        }
    }

    /// <summary>What flies to it lands here.</summary>
    public Element DropLocation { get => field ?? this; set; }

    /// <summary>Shows the amount alone, until there is a new maximum.</summary>
    public void SetSingleAmount(int amount)
    {
        maxAmount = null;
        CurrentAmount = amount;
    }

    private void Write()
    {
        var current = StringUtils.FormatNumber(CurrentAmount);
        Content = maxAmount is { } most ? $"{current}/{StringUtils.FormatNumber(most)}" : current;
    }
}
