/*
 * Checks the shared behaviour of conditions through three small ones of its own: a counter of
 * kites, a count of benches in the park and a count of their kinds. The tests set progress
 * directly or change the statistic and the park, then read progress, events and text. One test
 * also binds a condition to rows of the interface and follows their glow, check mark and clicks.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Conditions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Triggers;
using Halvorn.Fennic.Ui.Sprites;
using Halvorn.Tests.Play.Actions;

namespace Halvorn.Tests.Play.Conditions;

public sealed class ConditionTests : PlayTest
{
    /// <summary>
    /// A step of a story is a value, a colon and what was heard: p for progress, + and - for
    /// becoming almost fulfilled and ceasing to be, F for fulfilled. With target 10, the value 9
    /// gives "+p", 10 gives "-Fp" and 11 is silent; a jump from 8 to 10 gives "Fp" without touching
    /// the almost state. The negated condition is fulfilled at 0 without any progress.
    /// </summary>
    [Theory]
    [InlineData(10, false, "8:p 9:+p 10:-Fp 11: 11: 9:+p 8:-p 10:Fp")]
    [InlineData(1, false, "1:Fp 0:p")]
    [InlineData(0, false, "0: 1:Fp")]
    [InlineData(1, true, "0:F 1:p 0:Fp")]
    public void A_condition_tells_when_it_moves_is_almost_fulfilled_and_is_fulfilled(int target, bool not, string story)
    {
        var (condition, heard) = (new Built { Target = target, StartCount = 0, NotCondition = not }, "");
        condition.OnProgressChanged += _ => heard += "p";
        condition.OnAlmostFulfilledChanged += change => heard += change > 0 ? "+" : "-";
        condition.OnFullfilled += _ => heard += "F";
        // The values before the colons drive the condition, and the story is rebuilt from what is
        // heard. The events have to come during the assignment to Progress, since the next step
        // overwrites the text.
        Assert.Equal(story, string.Join(' ', story.Split(' ').Select(step => step.Split(':')[0]).Select(value =>
        {
            heard = $"{value}:";
            condition.Progress = long.Parse(value);
            return heard;
        })));
    }

    /// <summary>
    /// The end level is included, a step of 0 gives the start level alone, and an end of 0 sets no
    /// limit, so 20 30 40 stops where the tested range does.
    /// </summary>
    [Theory]
    [InlineData(10, 5, 30, "10 15 20 25 30")]
    [InlineData(10, 0, 0, "10")]
    [InlineData(20, 10, 0, "20 30 40")]
    public void Levels_come_again_at_even_steps(int start, int step, int max, string levels) =>
        Assert.Equal(levels, string.Join(' ', Enumerable.Range(1, 40).Where(new LevelSteps(start, step, max).Contains)));

    [Fact]
    public void Conditions_count_from_where_they_began_and_only_while_they_are_registered()
    {
        game.NeedNotAgree("the counter is set by hand", about: "statistics");
        game.Start(player => player.Statistic("kite_built", 7).Stock("deco_bench_wood")
            .Place("deco_bench_wood", 30, 32).Place("deco_bench_wood", 30, 34).Place("deco_bench_stone", 33, 32));
        // With the counter at 7, the fresh condition starts from there and shows 0, while the
        // resumed one has 7 - 4 = 3 and is fulfilled as soon as it is registered.
        var (fresh, resumed) = (new Built { Target = 3 }, new Built { Target = 3, StartCount = 4 });
        var (benches, kinds) = (new Benches { Target = 9 }, new KindsOfBenches { Target = 9 });
        var more = new Benches { Target = 9, CalcStartCount = true };
        foreach (var condition in (ICondition[])[fresh, resumed, benches, kinds, more]) condition.Register();
        Assert.Equal((0, false, true), (fresh.Progress, fresh.Fulfilled, resumed.Fulfilled));
        Assert.Equal("product_deco_bench_wood", Built.StoredBench?.ProductId);

        // 12 - 7 is 5, but the text stops at the target and reads 3/3.
        game.Service<IStatistics>().SetStat("kite_built", 12);
        Assert.Equal((true, "Build kites 3/3"), (fresh.Fulfilled, fresh.GetProgressText()));
        fresh.DeRegister();
        // The fresh condition no longer listens and stays fulfilled; the resumed one falls to 5 -
        // 4 = 1.
        game.Service<IStatistics>().SetStat("kite_built", 5);
        Assert.Equal((true, false), (fresh.Fulfilled, resumed.Fulfilled));

        var (stood, stoodKinds) = (benches.Progress, kinds.Progress);
        Assert.True(stood >= 3 && stoodKinds == 2);
        // This is the one stone bench, so a bench and a kind are lost together. The condition with
        // CalcStartCount began at 0 with the benches already there and therefore goes to -1.
        game.Thing("deco_bench_stone").GetModule<ParkObjectDataProvider>()!.CommitEntityRemoval(duplicateRemoval: false);
        Assert.Equal((stood - 1, 1, -1), (benches.Progress, kinds.Progress, more.Progress));
    }

    [Fact]
    public void A_row_follows_its_condition()
    {
        game.NeedNotAgree("the counter is set by hand", about: "statistics");
        var rows = SampleRewards.Show(game).Rows;
        var condition = new Built { Target = 10 };
        condition.Register();
        rows[0].SetData(condition, handleClick: true);
        rows[1].SetData(condition, showClock: true, displayAsFinished: true);
        // Nine of ten is almost fulfilled, so the first row glows without a check mark. The second
        // has its mark from displayAsFinished, and its click isn't passed on because it was set
        // without handleClick.
        game.Service<IStatistics>().SetStat("kite_built", 9);
        game.Run(1);
        game.Picture("conditions");
        Assert.Equal((true, false, true), (rows[0].Glow!.Active, rows[0].CheckMark!.Object.Active, rows[1].CheckMark!.Object.Active));
        game.Click(rows[0].ProgressButton!);
        game.Click(rows[1].ProgressButton!);
        Assert.Equal(1, condition.Clicks);

        // A row given null hides itself, and the change that follows must not bring it back.
        rows[1].SetData(null);
        game.Service<IStatistics>().SetStat("kite_built", 10);
        game.Run(0.5);
        game.Picture("condition-fulfilled");
        Assert.Equal((false, true, false), (rows[0].Glow!.Active, rows[0].CheckMark!.Object.Active, rows[1].Object.Active));
    }

    private sealed class Built : BaseBuiltCondition
    {
        public static Fennic.Features.Items.IUserProduct? StoredBench =>
            GetWarehouseProduct<VODecorationTemplate>(ConstructionCategory.Decoration, IsBench);

        public int Clicks { get; private set; }

        public override string GetTaskText() => "Build kites";
        public override Sprite? GetIcon() => IconUtils.GetIcon("hammer");
        public override void OnClick() => Clicks++;
        protected override string GetFieldName() => "kite";
    }

    private sealed class Benches : BaseInParkCondition
    {
        protected override bool CheckEntityMatch(GameEntity entity, bool checkPark) =>
            entity.GetModule<ParkObjectDataProvider>() is { } thing && IsBench(thing.Template);

        public override string GetTaskText() => "";
        public override Sprite? GetIcon() => null;
        public override void OnClick() { }
    }

    private sealed class KindsOfBenches : BaseVarietyInParkCondition<VODecorationTemplate>
    {
        protected override GameEntityType FittingEntityType => GameEntityTypeZaz.DECORATIONS;

        protected override bool CheckTemplateMatch(VODecorationTemplate template) => IsBench(template);

        public override string GetTaskText() => "";
        public override Sprite? GetIcon() => null;
        public override void OnClick() { }
    }

    /// <summary>
    /// Interpolation turns a null id into an empty text, so StartsWith has something to work on.
    /// </summary>
    private static bool IsBench(VOParkObjectTemplate template) => $"{template.Id}".StartsWith("deco_bench");
}
