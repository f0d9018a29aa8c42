namespace VelvetEngine;

/// <summary>Lets the pointer reach the graphics of the canvas on the same object. Without it they are only seen.</summary>
public class CanvasTouches : Component;
