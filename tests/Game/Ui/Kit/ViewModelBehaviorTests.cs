/*
 * Checks what ViewModelBehavior offers to its subclasses: hooks for coming and going, messages, a
 * timer, calls put off until it is in sight, popups and calls from templates. Most tests add the
 * nested View, which opens the inherited methods to them and records which hooks ran and how
 * often. Switching its object on and off stands for coming into sight and leaving it.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ViewModelBehaviorTests : IDisposable
{
    private readonly GameScreen screen = new();

    [Fact]
    public void Hooks_run_each_time_it_comes_and_goes()
    {
        var view = screen.Add(new View());
        screen.Wait(0.2);
        // The second showing ends before a frame has passed, and no second "late" is expected for
        // it. As the view is then out of sight, destroying it adds "dispose" but no further
        // "deinit".
        view.Object.ActiveSelf = false;
        view.Object.ActiveSelf = true;
        view.Object.ActiveSelf = false;
        screen.Wait(0.2);
        view.Object.Destroy();
        screen.Wait();
        Assert.Equal("services awake init late deinit init deinit dispose", view.Done);
    }

    [Fact]
    public void Hears_messages_only_while_it_is_in_sight()
    {
        var view = screen.Add(new View());
        screen.Bus.Publish(new Call(this));
        view.Object.ActiveSelf = false;
        screen.Bus.Publish(new Call(this));
        view.Object.ActiveSelf = true;
        // Init subscribes anew on each showing, so a subscription left over from the first one
        // would take the count past 2.
        screen.Bus.Publish(new Call(this));
        Assert.Equal(2, view.Calls);
    }

    [Fact]
    public void Timer_ticks_at_once_and_takes_over_a_new_time()
    {
        var view = screen.Add(new View());
        view.StartTimer(1);
        Assert.Equal(1, view.Ticks);
        // The running second is finished first and the new time counts from there, without an
        // extra tick now: ticks fall at 0, about 1.0 and about 1.5.
        view.StartTimer(0.5f);
        screen.Wait(1.1);
        Assert.Equal(2, view.Ticks);
        screen.Wait(0.5);
        Assert.Equal(3, view.Ticks);
        view.Object.ActiveSelf = false;
        // Started out of sight, the timer must not tick, not even at once.
        view.StartTimer(0.1f);
        screen.Wait(1);
        Assert.Equal(3, view.Ticks);
    }

    [Fact]
    public void Timer_can_end_with_its_first_tick()
    {
        var view = screen.Add(new View { TicksWanted = 1 });
        // The first tick comes from within StartTimer, so StopTimer is called before StartTimer
        // has returned and must still take effect.
        view.StartTimer(0.1f);
        screen.Wait(0.5);
        Assert.Equal(1, view.Ticks);
    }

    [Fact]
    public void What_needs_it_in_sight_waits_for_that_once()
    {
        var (view, done) = (screen.Add(new View()), 0);
        view.Object.ActiveSelf = false;
        // The call is kept until the view is next in sight and then forgotten, so the second
        // showing doesn't repeat it.
        view.RunOnEnable(() => done++);
        Assert.Equal(0, done);
        view.Object.ActiveSelf = true;
        view.Object.ActiveSelf = false;
        view.Object.ActiveSelf = true;
        Assert.Equal(1, done);
    }

    [Fact]
    public void Popup_without_a_title_is_an_error()
    {
        ShowPopupMessage? shown = null;
        screen.Bus.Subscribe<ShowPopupMessage>(message => shown = message);
        // Only the words are given, so title and button must come from the defaults.
        screen.Add(new View()).ShowPopup("The penguin is asleep.");
        Assert.Equal(("General Error", "The penguin is asleep."), (shown!.Data.Title, shown.Data.Content));
        Assert.Equal("OK", Assert.Single(shown.Buttons).Label);
    }

    [Fact]
    public void Who_takes_all_calls_gets_them_with_the_payload()
    {
        var row = Template.Load("tests/Calls").Create(screen.World.Create("window")).Find<CallsView>()!;
        screen.Wait();
        screen.Click(row.Object.FindBelow<Button>()!);
        Assert.Equal(["OnAnything Cage"], row.Calls);
    }

    public void Dispose() => screen.Dispose();

    private sealed class Call(object sender) : MessageBase(sender);

    private sealed class View : ViewModelBehavior
    {
        private readonly List<string> done = [];

        public string Done => string.Join(' ', done);
        public int Calls { get; private set; }
        public int Ticks { get; private set; }
        public int TicksWanted { get; init; } = int.MaxValue;

        /// <summary>
        /// These wrappers make inherited methods callable from the tests. They need "base.", as
        /// without it they would call themselves.
        /// </summary>
        public new void StartTimer(float seconds) => base.StartTimer(seconds);
        public new void RunOnEnable(Action call) => base.RunOnEnable(call);
        public void ShowPopup(string text) => base.ShowPopup(text);

        protected override void registerServices()
        {
            base.registerServices();
            done.Add("services");
        }

        protected override void OnAwake() => done.Add("awake");

        protected override void Init()
        {
            done.Add("init");
            ListenTo<Call>(_ => Calls++);
        }

        protected override void LateInit() => done.Add("late");

        protected override void DeInit()
        {
            base.DeInit();
            done.Add("deinit");
        }

        protected override void Dipose() => done.Add("dispose");

        protected override void OnTimerTick()
        {
            // The tick is counted before the comparison, so TicksWanted = 1 stops the timer within
            // its first tick.
            if (++Ticks == TicksWanted) StopTimer();
        }
    }
}
