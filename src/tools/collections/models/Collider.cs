using BrassKey.Engine.Scene;

namespace BrassKey.Tools.Collections.Models;

/// <summary>The solid shape of an object.</summary>
public abstract class Collider : Component;
