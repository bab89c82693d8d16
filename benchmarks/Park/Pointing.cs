using System.Numerics;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Benchmarks.Park;

/// <summary>What it takes to find the thing under the pointer, as each frame does. It has to stay below 0.1 ms.</summary>
internal static class Pointing
{
    private const int Rounds = 50, Tries = 5;

    public static string Measure()
    {
        Sight.LookAt(new(100, 0, 60), 45);
        var view = ParkInputComponent.Instance.CameraComponent.View;
        var places = Enumerable.Range(0, 16 * 9).Select(place => new Vector2(40 + place % 16 * 80, 40 + place / 16 * 80)).ToList();
        var first = Effort.Of(() => places.ForEach(place => view.Look(place))).Processor / places.Count;
        // The quickest of several tries has been disturbed least by what else this machine does.
        var all = places.ConvertAll(place => Enumerable.Range(0, Tries).Min(_ => Effort.Of(() => Look(place)).Processor / Rounds));
        return $"a look at what lies under the pointer: {all.Average():F3} ms, {all.Max():F3} at most, the first time {first:F3}";

        void Look(Vector2 place)
        {
            for (var round = 0; round < Rounds; round++) view.Look(place);
        }
    }
}
