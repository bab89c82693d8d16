/*
 * Works a paged list, its pager and the content provider that feeds them, both as a player would
 * and as an owner does in code. Show fills the list with numbers from 1, set out three to a page,
 * and gives back the provider for later updates. Swipe and Click act and then wait for the
 * movement to end, while Seen and Pager turn the screen into short strings to compare. Pages are
 * counted from 0 in code and from 1 in the pager's label.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ListsTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly PetsView view;

    public ListsTests() => view = Template.Load("tests/Lists").Create(screen.World.Create("window")).Find<PetsView>()!;

    [Fact]
    public void Views_of_a_list_are_made_once_and_used_again()
    {
        var list = view.Foods.Show([1, 2], (Badge food, int number) => food.Label = $"{number}");
        var first = list.Components.ToArray();
        Assert.Equal("1 2", Foods());
        list.UpdateData([3]);
        Assert.Equal("3", Foods());
        // There is room for three, so the 7 is not shown; the first two views are the same objects
        // as before, and one is added.
        list.UpdateData([4, 5, 6, 7]);
        Assert.Equal("4 5 6", Foods());
        Assert.Equal(first, list.Components.Take(2));
        list.UpdateData([]);
        // With no data the three views stay, switched off.
        Assert.Equal(("", 3), (Foods(), list.Components.Count()));

        string Foods() => string.Join(' ', list.Components.Where(food => food.Object.ActiveSelf).Select(food => food.Label));
    }

    [Fact]
    public void Player_turns_pages_by_pointer_wheel_and_keys()
    {
        Show(8);
        Assert.Equal("1 2 3", Seen());
        Swipe(-5);
        Assert.Equal("1 2 3", Seen());
        Swipe(-40);
        Assert.Equal("4 5 6", Seen());
        Swipe(-290);
        Assert.Equal("7 8", Seen());
        Swipe(-200);
        Assert.Equal("7 8", Seen());
        Swipe(40);
        Assert.Equal("4 5 6", Seen());

        var middle = view.Pets.ToPixels(new(150, 50));
        screen.Stage.Handle(new WheelEvent(middle, new Vector2(0, 1)));
        screen.Wait(1);
        Assert.Equal("1 2 3", Seen());
        screen.Stage.Focus.On = view.Pets.GetCurrentVisiblePage();
        screen.Stage.Handle(new KeyEvent(Key.End, true));
        screen.Wait(1);
        Assert.Equal("7 8", Seen());
    }

    [Fact]
    public void Pager_leads_through_the_list_and_follows_it()
    {
        var pets = Show(8);
        List<string> told = [];
        pets.OnNextPage += (_, _) => told.Add("next");
        pets.OnPrevPage += (_, _) => told.Add("back");
        // 8 pets in threes make 3 pages, and there is no arrow back from the first.
        Assert.Equal("1/3 >", Pager());
        Click(1);
        Assert.Equal(("< 2/3 >", "4 5 6"), (Pager(), Seen()));
        Click(1);
        Assert.Equal(("< 3/3", "7 8"), (Pager(), Seen()));
        Click(0);
        Assert.Equal("next next back", string.Join(' ', told));
        Assert.Equal(7, pets.JumpToItem(pet => pet > 6));
        Assert.Equal(("< 3/3", "7 8"), (Pager(), Seen()));
        // Nothing matches, so the default 0 comes back, in contrast to the found 7 above.
        Assert.Equal(0, pets.JumpToItem(pet => pet > 8));

        // The third page no longer exists with 4 pets, so keepPage ends on the last one there is.
        pets.UpdateData([1, 2, 3, 4], keepPage: true);
        Assert.Equal(("< 2/2", "4"), (Pager(), Seen()));
        pets.UpdateData([]);
        Assert.Equal(("0/0", ""), (Pager(), Seen()));
    }

    [Fact]
    public void Owner_fetches_more_when_the_player_steps_behind_the_last_page()
    {
        var pets = Show(3);
        // Three pets fill one page; this answer lets the player step to index 1 all the same,
        // which stays empty until the owner brings a fourth.
        view.Pager.HasNextPage = () => pets.CurrentPageIndex < 1;
        view.Pager.Refresh();
        Click(1);
        Assert.Equal(("", 1), (Seen(), pets.CurrentPageIndex));
        pets.UpdateData([1, 2, 3, 4], keepPage: true);
        Assert.Equal("4", Seen());
    }

    [Fact]
    public void Views_stay_when_they_are_to_be_reset()
    {
        // The third delegate resets a view without data instead of having it hidden: the second
        // page shows 4 and two dashes.
        view.Pets.Show([1, 2, 3, 4], (Badge pet, int number) => pet.Label = $"{number}", pet => pet.Label = "-");
        Assert.Equal("1 2 3", Seen());
        Swipe(-40);
        Assert.Equal("4 - -", Seen());
        // The new size takes hold with ResizePages; index 1 is kept and now holds 3 and 4.
        view.Pets.ItemsPerPage = 2;
        ((SwipeListContentProvider<Badge, int>)view.Pets.DataProvider!).ResizePages();
        Assert.Equal("3 4", Seen());
    }

    [Fact]
    public void Two_thousand_things_are_swiped_through_without_garbage()
    {
        var names = Enumerable.Range(0, 2000).Select(number => $"{number}").ToArray();
        view.Pager.Object.ActiveSelf = false;
        view.Pets.Show(names, (Badge pet, string name) => pet.Label = name);
        screen.Wait();
        // The first 300 turns warm things up and the next 300 are measured. Together they stay
        // below the 667 pages, so no turn stands still at the end.
        for (var i = 0; i < 300; i++) Turn();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) Turn();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(6, view.Pets.Object.FindAllBelow<Badge>(hidden: true).Count());

        void Turn()
        {
            view.Pets.Page++;
            view.Pets.StopMovement();
            screen.Stage.Layout(1280, 720);
        }
    }

    [Fact]
    public void Pager_follows_another_provider_and_other_pages()
    {
        var many = Show(12);
        // With fill off the provider's data does not reach the screen until the list is given this
        // provider as its own.
        var few = new SwipeListContentProvider<Badge, int>(view.Pets, fill: false);
        few.UpdateDelegate = (pet, number, _) => pet.Label = $"{number}";
        few.UpdateData([77]);
        Assert.Equal(("1/4 >", "1 2 3"), (Pager(), Seen()));
        view.Pets.UpdateDataProvider(few);
        Assert.Equal(("1/1", "77"), (Pager(), Seen()));
        view.Pets.UpdateDataProvider(many);
        Assert.Equal(("1/4 >", "1 2 3"), (Pager(), Seen()));

        // Index 3 is the last of four pages; with 12 to a page it is gone, and the pager ends on
        // 1/1 without dots.
        many.JumpToPage(3);
        view.Pets.ItemsPerPage = 12;
        many.ResizePages();
        Assert.Equal(("1/1", 0), (Pager(), view.Pager.Object.FindBelow<PagerDots>(hidden: true)!.Count));
    }

    [Fact]
    public void Only_a_step_is_told_as_one()
    {
        var pets = Show(9);
        List<string> told = [];
        pets.OnNextPage += (_, _) => told.Add("next");
        pets.OnPrevPage += (_, _) => told.Add("back");
        pets.OnJumpedToPage += (_, _) => told.Add("jump");
        pets.OnScrollSelection += (_, refused) => told.Add($"stuck{refused.Amount}");
        pets.PreviousPage();
        pets.JumpToPage(1);
        Swipe(-40);
        Swipe(30, view.Pager);
        Assert.Equal("7 8 9", Seen());
        Swipe(31, view.Pager);
        // PreviousPage on the first page tells stuck-1 and back, JumpToPage tells jump, the swipe
        // on the list tells nothing, and of the two pulls across the pager 31 pixels tell back
        // where 30 do nothing.
        Assert.Equal(("4 5 6", "stuck-1 back jump back"), (Seen(), string.Join(' ', told)));
    }

    [Fact]
    public void Swipes_can_be_switched_off_blocked_and_kept_from_a_part_of_the_page()
    {
        // Sits on the parent, so it stays awake while the view is hidden and shown below.
        view.Object.Parent!.Add<ReliableSwipeControlSystem>();
        Show(30);
        Assert.False(Swipes(new ChangeSwipeEnabledStateMessage(this, false)));
        view.Object.ActiveSelf = false;
        view.Object.ActiveSelf = true;
        // Enabled and blocked are two separate matters: releasing a block does not undo the
        // switching off, which has also lasted through the hiding.
        Assert.False(Swipes(new SwipeControlMessage(this, SwipeControlMessage.RELEASE_SWIPECONTROLS)));
        Assert.True(Swipes(new ChangeSwipeEnabledStateMessage(this, true)));
        Assert.False(Swipes(new SwipeControlMessage(this, SwipeControlMessage.BLOCK_SWIPECONTROLS)));
        Assert.True(Swipes(new SwipeControlMessage(this, SwipeControlMessage.RELEASE_SWIPECONTROLS)));
        view.Pets.GetCurrentVisiblePage()!.Add(new SwipeBlockingRect { BlockEnabled = true });
        Assert.False(Swipes(new ChangeSwipeEnabledStateMessage(this, true)));

        // Publishes a message and tells whether a swipe then turns the page. Two of the calls turn
        // one, far from the end of 10 pages, so a false does not come from running out of pages.
        bool Swipes<T>(T after) where T : class, IMessage
        {
            screen.Bus.Publish(after);
            screen.Wait();
            var before = view.Pets.Page;
            Swipe(-40);
            return view.Pets.Page != before;
        }
    }

    public void Dispose() => screen.Dispose();

    private SwipeListContentProvider<Badge, int> Show(int count)
    {
        var pets = view.Pets.Show(Enumerable.Range(1, count), (Badge pet, int number) => pet.Label = $"{number}");
        screen.Wait();
        return pets;
    }

    /// <summary>Pulls the list aside by some pixels, and waits until it rests.</summary>
    private void Swipe(float way, Element? across = null)
    {
        var middle = across?.ToPixels(new(40, 24)) ?? view.Pets.ToPixels(new(150, 50));
        screen.Point(PointerPhase.Down, middle);
        for (var i = 1; i <= 5; i++)
        {
            screen.Point(PointerPhase.Move, middle + new Vector2(way * i / 5, 0));
            screen.Wait();
        }
        screen.Point(PointerPhase.Up, middle + new Vector2(way, 0));
        screen.Wait(1);
    }

    /// <summary>On the pager's first or second arrow.</summary>
    private void Click(int arrow)
    {
        screen.Click(view.Pager.Object.FindAllBelow<IconButton>().ElementAt(arrow));
        screen.Wait(1);
    }

    private string Seen()
    {
        screen.Wait();
        // A badge counts when a point 5 pixels inside its corner lies in the list, which leaves
        // out views of pages out of sight. Ordering by X is needed because reused views need not
        // stand in page order.
        var pets = view.Pets.Object.FindAllBelow<Badge>().Where(pet => view.Pets.Holds(pet.ToPixels(new(5, 5))));
        return string.Join(' ', pets.OrderBy(pet => pet.ToPixels(default).X).Select(pet => pet.Label));
    }

    private string Pager()
    {
        // A faded or unusable arrow is left out of the string.
        var arrows = view.Pager.Object.FindAllBelow<IconButton>().Select(arrow => arrow is { Alpha: 1, Usable: true }).ToArray();
        return $"{(arrows[0] ? "< " : "")}{view.Pager.PageLabel}{(arrows[1] ? " >" : "")}";
    }
}
