namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>One obstacle, made of barricades.</summary>
public interface IBarricadeProvider : ICollidable
{
    IReadOnlyList<Barricade> Barricades { get; }

    /// <summary>The first of them that the body touches.</summary>
    Barricade? GetContactingBarricade(Body body);
}
