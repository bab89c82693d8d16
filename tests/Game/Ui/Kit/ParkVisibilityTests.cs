/*
 * Checks that components switch objects on and off as the current park changes. Each test adds
 * such a component to a GameScreen whose services offer a TestParks. Switch then changes the park
 * there and publishes the message that tells of it.
 */
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.Parks;
using Halvorn.Tests.Game.Parks;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class ParkVisibilityTests : IDisposable
{
    private readonly GameScreen screen = new();
    private readonly TestParks parks = new();

    public ParkVisibilityTests() => screen.Services.RegisterInstance<IInstanceManager>(null, parks);

    [Fact]
    public void Thing_comes_back_with_its_park()
    {
        var thing = screen.Add(new ShowOnlyInParks { ShowInParks = [ParkType.Zaz] }).Object;
        screen.Wait();
        Assert.Equal([false, true, false], new[] { ParkType.Aqua, ParkType.Zaz, ParkType.Main }.Select(type =>
        {
            Switch(type);
            return thing.ActiveSelf;
        }));
        // The thing is already off when it is destroyed, so a subscription that outlived it would
        // switch it on again in its own park.
        thing.Destroy();
        screen.Wait();
        Switch(ParkType.Zaz);
        Assert.False(thing.ActiveSelf);
    }

    [Fact]
    public void Things_are_hidden_at_once_and_until_the_next_park()
    {
        var hidden = screen.World.Create("Hidden");
        var gone = screen.World.Create("Gone");
        gone.Destroy();
        // No switch has been published yet, so the current park must be looked up on adding. The
        // destroyed object comes first in the list and must not keep the second from being hidden.
        var hide = screen.Add(new HideInPark { ParksToHideIn = [ParkType.Main], DeactivateObjects = [gone, hidden] });
        Assert.False(hidden.ActiveSelf);
        // The component has to go on hearing of parks while its own object is off.
        hide.Object.ActiveSelf = false;
        Switch(ParkType.Aqua);
        Assert.True(hidden.ActiveSelf);
        Switch(ParkType.Main);
        Assert.False(hidden.ActiveSelf);
    }

    public void Dispose() => screen.Dispose();

    private void Switch(ParkType type)
    {
        // The old park is read before Show replaces it, and Show comes before the message, so that
        // a listener who asks the manager finds the new park.
        var old = parks.Current;
        parks.Show(type);
        screen.Bus.Publish(new ParkSwitchedMessage(old, parks.Current, this, isOwn: true));
    }
}
