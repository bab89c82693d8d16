namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>One obstacle, made of barricades.</summary>
public interface IBarricadeProvider : ICollidable
{
    IReadOnlyList<Barricade> Barricades { get; }

    /// <summary>The nearest of them, if the body touches it.</summary>
    Barricade? GetContactingBarricade(Body body);
}
