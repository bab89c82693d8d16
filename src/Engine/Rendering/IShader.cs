namespace Halvorn.Engine.Rendering;

/// <summary>A program of the graphics card. Only the engine draws with it.</summary>
public interface IShader;
