using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>Where a figure wants to go; its gait turns this into steps.</summary>
/// <param name="Velocity">0 stands, 1 walks, 2 runs.</param>
/// <param name="Direction">Turns on the way: 1 to the right, -1 to the left, as fast as the gait can.</param>
/// <param name="Force">How strongly it is pushed: 1 goes where <paramref name="Move"/> says, whatever it wants itself.</param>
/// <param name="Move">Sideways and ahead, for a figure that is pushed.</param>
/// <param name="Rise">Up or down in the water or in the air, from -1 to 1.</param>
public readonly record struct Drive(float Velocity = 0, float Direction = 0, float Force = 0, Vector2 Move = default, float Rise = 0);
