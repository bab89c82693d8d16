namespace Halvorn.Fennic.Motion.Bodies;

/// <summary>Something that stands somewhere and faces somewhere.</summary>
public interface IPositionDirectionProvider : IPositionProvider, IDirectionProvider;
