/*
 * Checks the progress bar and the amount pager on a real canvas, with clicks and frames from
 * GameScreen. The bar is tested for its share, its label, its movement and its colour. The pager
 * is tested for keeping typed and clicked amounts within its limits.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class AmountsTests : IDisposable
{
    private readonly GameScreen screen = new();

    /// <summary>
    /// The share is the way from least to most, kept between 0 and 1: 15 between 10 and 20 is 0.5,
    /// and 5 is 0. Amounts are cut to whole numbers (12.7 shows 12), percentages are rounded (31.75
    /// shows 32, while 12.5 shows 12). Where least and most are equal, 5 of 0 is full and 0 of 0 is
    /// empty.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 40, 0.75, "30/40", "75%")]
    [InlineData(50, 0, 40, 1, "50/40", "100%")]
    [InlineData(12.7, 0, 40, 0.3175, "12/40", "32%")]
    [InlineData(1, 0, 8, 0.125, "1/8", "12%")]
    [InlineData(15, 10, 20, 0.5, "15/20", "50%")]
    [InlineData(5, 10, 20, 0, "5/20", "0%")]
    [InlineData(5, 0, 0, 1, "5/0", "100%")]
    [InlineData(0, 0, 0, 0, "0/0", "0%")]
    [InlineData(500, 500, 500, 1, "500/500", "100%")]
    public void Bar_shows_an_amount_between_two_others(
        float current, float least, float most, float share, string amounts, string percentage)
    {
        var bar = screen.Add(new ProgressBar { MinAmount = least, MaxAmount = most, CurrentAmount = current });
        Assert.Equal((share, amounts), (bar.Value, bar.ProgressLabel));
        (bar.ShowAsPercentage, bar.CurrentAmount) = (true, current);
        Assert.Equal(percentage, bar.ProgressLabel);
    }

    [Fact]
    public void Bar_moves_to_a_new_amount_from_where_the_last_one_would_have_been()
    {
        List<float> shares = [];
        var bar = screen.Add(new ProgressBar { MaxAmount = 100, Animate = true });
        Assert.Equal("0/100", bar.ProgressLabel);
        bar.OnTween += shares.Add;
        bar.CurrentAmount = 40;
        screen.Wait(0.5);
        // About half of the way to 0.4 has been covered after half a second.
        Assert.InRange(bar.Value, 0.15f, 0.25f);

        bar.CurrentAmount = 80;
        // A new amount ends the running movement at once, and listeners are told 1 for it. The
        // next one starts at 0.4, where the first was heading, not at the 0.2 that was on show.
        Assert.Equal(1, shares[^1]);
        screen.Wait(0.04);
        Assert.InRange(bar.Value, 0.4f, 0.45f);
        screen.Wait(1);
        Assert.Equal((0.8f, 1f), (bar.Value, shares[^1]));

        // Going back to 0 is shown without any frame in between.
        bar.CurrentAmount = 0;
        Assert.Equal(0, bar.Value);
    }

    /// <summary>
    /// The limits are 2 and 20. Text that is no number gives the least amount, not the 5 that was
    /// there before.
    /// </summary>
    [Theory]
    [InlineData("7", 7)]
    [InlineData("", 2)]
    [InlineData("lots", 2)]
    [InlineData("99", 20)]
    [InlineData("-4", 2)]
    public void Pager_takes_the_nearest_possible_amount(string typed, int amount)
    {
        var pager = screen.Add(new AmountPager());
        pager.Init(2, 20, 5);
        pager.SetByInput(typed);
        Assert.Equal(amount, pager.CurrentAmount);
    }

    [Fact]
    public void Pager_goes_one_step_a_click_and_faster_and_faster_while_it_is_held()
    {
        var pager = screen.Add(new AmountPager());
        pager.Init(0, 50, 0);
        // One frame lets the buttons be laid out, so that the pointer hits them.
        screen.Wait();
        var plus = pager.Children[2];
        screen.Point(PointerPhase.Down, plus);
        screen.Wait(0.1);
        screen.Point(PointerPhase.Up, plus);
        Assert.Equal(1, pager.CurrentAmount);

        screen.Point(PointerPhase.Down, plus);
        screen.Wait(0.3 + 0.5);
        var slow = pager.CurrentAmount;
        screen.Wait(0.5);
        // The second half second has to add more than everything before it, which shows that the
        // steps get faster.
        Assert.InRange(pager.CurrentAmount - slow, slow + 1, 40);
        screen.Wait(2);
        screen.Point(PointerPhase.Up, plus);
        // At the upper limit the amount stops, and the plus button can't be used any more.
        Assert.Equal((50, false), (pager.CurrentAmount, plus.Interactable));
    }

    /// <summary>
    /// Too large an amount is replaced in the field at once. Too small a one stays there, marked as
    /// wrong, since more digits may follow: a 4 can still become 42. Listeners are told the least
    /// amount, 10, in the meantime.
    /// </summary>
    [Theory]
    [InlineData("42", 42, "42", false)]
    [InlineData("99", 50, "50", false)]
    [InlineData("4", 10, "4", true)]
    [InlineData("", 10, "", true)]
    public void Pager_tells_at_once_what_a_click_elsewhere_would_take(string typed, int amount, string written, bool wrong)
    {
        // The 0 lies outside the limits, so it would show that Changed was not raised.
        var (pager, told) = (screen.Add(new AmountPager()), 0);
        pager.Init(10, 50, 20);
        screen.Wait();
        pager.Changed += () => told = pager.CurrentAmount;
        var field = (TextField)pager.Children[1];
        field.Value = typed;
        Assert.Equal((amount, written, wrong), (told, field.Value, field.Wrong));
    }

    [Fact]
    public void Bar_goes_from_red_to_green_unless_it_has_a_tone()
    {
        // The first bar has no style of its own and takes its colour from its share; the second
        // keeps the blue that it was given, even when full.
        var (plain, blue) = (screen.Add(new ProgressBar { MaxAmount = 4 }), screen.Add(new ProgressBar { Style = Theme.Tones.Blue }));
        Assert.Equal(Theme.Tones.Red.Top, plain.Style.Top);
        (plain.CurrentAmount, blue.CurrentAmount) = (4, 4);
        Assert.Equal((Theme.Tones.Green.Top, Theme.Tones.Blue.Top), (plain.Style.Top, blue.Style.Top));
    }

    public void Dispose() => screen.Dispose();
}
