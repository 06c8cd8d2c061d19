/*
 * Gives the drawing types their shapes with next to no behaviour behind them. Painter takes its
 * calls and draws nothing, and both readers accept entries that are ".svg" and hand back a blank
 * object without looking at the entry.
 */
using System.Numerics; using SkiaSharp; using BrassKey.Engine.Assets;
namespace BrassKey.Engine.Drawing;
public sealed class Drawing { public Vector2 Size; }
public sealed class Sprite { public Vector2 Size; public SKRect Place; public Drawing? Drawing; }
public readonly record struct SpriteLook { public float Fill {get;init;} }
public sealed class SpriteSheets {}
public sealed class Painter(SpriteSheets s) { 
 /// <summary>
 /// Alpha stays 1 whatever opacity Place was given, since Place keeps nothing.
 /// </summary>
 public void Begin(SKCanvas c, float p, SKPoint o){ _ = s; } public void End(){} public float Alpha => 1; public SKCanvas Raw() => null!;
 public void Place(in Matrix3x2 m, float alpha){} public void PushClip(SKRect r){} public void PopClip(){}
 public void Draw(Sprite s, SKRect r, Rgba t){} public void Draw(Sprite s, SKRect r, Rgba t, in SpriteLook l){} public void Fill(SKRect r, Rgba c){} public void Texture(Sprite s, SKRect r, SKRect uv, Rgba t){} }
public sealed class DrawingReader : IAssetReader<Drawing> { public bool Reads(ContentEntry e)=>e.Is(".svg"); public Drawing? Read(ContentEntry e,string? p)=>new(); }
/// <summary>
/// Read gives null only when the reader was built without a library.
/// </summary>
public sealed class SpriteReader(AssetLibrary l) : IAssetReader<Sprite> { public bool Reads(ContentEntry e)=>e.Is(".svg"); public Sprite? Read(ContentEntry e,string? p)=> l is null ? null : new(); }
