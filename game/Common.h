#pragma once
// The headers that nearly every file of the game needs; compiled once.

#include "engine/Common.h"

#include "engine/anim/Tween.h"
#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/Object.h"
#include "engine/scene/World.h"
#include "engine/storage/Settings.h"

using namespace engine;
